import {isPurchaseOpen} from '../providers/untilLeft'
import {openUntoldPurchase} from './openEarlierPurchase'

/**
 * Whether the user has yet to see the result of an App Store purchase, or is being led to it. For screens with nothing
 * left to sell, before they close: the plan may have changed through a purchase that the App Store hasn't reported yet,
 * or has reported as failed.
 */
export const isResultDue = async (): Promise<boolean> => isPurchaseOpen() || openUntoldPurchase()
