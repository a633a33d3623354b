import {isPurchaseOpen} from '../providers/untilLeft'
import {openUntoldPurchase} from './openEarlierPurchase'

/**
 * For a page that has nothing left to sell, before it closes: its plan may have changed by a purchase of which the App Store
 * hasn't told yet, or which it called failed. True while the user is still to hear of that, or is led to its result.
 */
export const isResultDue = async (): Promise<boolean> => isPurchaseOpen() || openUntoldPurchase()
