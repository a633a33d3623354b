import {validApplePay} from '../core/paymentProviders'
import {loadPendingPayments} from '../core/pendingPayments'
import {isPurchasePending} from '../providers/waitForPurchase'
import {checkPayments, openPaidResult} from './openPaidResult'

/**
 * Opens the result of an App Store purchase that the user hasn't seen. Returns true if it opens, if the purchase is
 * still pending, or if its state is unknown, which a toast reports. Screens call this before they close because nothing
 * is left to sell, as that purchase may be the reason.
 */
export const openUnseenPurchaseResult = async (): Promise<boolean> => isPurchasePending() || openUnseenAppStoreResult()

/** Like `openUnseenPurchaseResult`, but also asks the server about a purchase that is still pending. */
export async function openUnseenAppStoreResult(): Promise<boolean> {
  const payments = await loadPendingPayments()
  // All other providers lead back to a result page.
  const unseenPurchases = payments.filter(
    ({config, stage}) => validApplePay(config.payAppId) && (stage === 'open' || stage === 'refused'),
  )
  const checkedPurchases = await checkPayments(unseenPurchases)
  return openPaidResult(checkedPurchases)
}
