import {isPurchasePending} from '../providers/waitForPurchase'
import {openUnseenAppStoreResult} from './preventRepeatPurchase'

/**
 * Opens the result of an App Store purchase that the user hasn't seen. Returns true if it opens, if the purchase is
 * still pending, or if its state is unknown, which a toast reports. Screens call this before they close because nothing
 * is left to sell, as that purchase may be the reason.
 */
export const openUnseenPurchaseResult = async (): Promise<boolean> => isPurchasePending() || openUnseenAppStoreResult()
