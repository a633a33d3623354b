import {reportError} from '@app/runtime/errors/reportError'
import {paymentApi} from '../core/paymentApi'

/**
 * Makes the server look up an App Store purchase, because it may not know about the payment yet. Returns whether the
 * request succeeded.
 */
export async function lookUpTransaction(transactionId: string): Promise<boolean> {
  try {
    await paymentApi.getTxOrderInfo({thirdTxnId: transactionId})
    return true
  } catch (failure) {
    reportError(failure)
    return false
  }
}
