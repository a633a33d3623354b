import {isPurchasePending} from '../providers/waitForPurchase'
import {openUnreportedPurchase} from './openEarlierPurchase'

/**
 * Whether the user is still waiting for the result of an App Store purchase, or is being led to it. Screens check this
 * before they close because nothing is left to sell, as that purchase may be the reason.
 */
export const hasUnseenPurchaseResult = async (): Promise<boolean> => isPurchasePending() || openUnreportedPurchase()
