import {getPaymentInfo} from '@app/payment/core/lastPayment'
import {Post} from '@app/payment/core/paymentRequest'
import {validPaypalPay, validStripePay} from '@app/payment/core/providerOf'
import {checkPayResult} from '@app/payment/result/checkPayResult'
import {edition} from '@app/runtime/edition'

/** What a result page is opened with. */
export interface PaidLaunch {
  payOrderNo?: string
  payAppId?: string
  /** The pay centre's verdict. */
  result?: string
  /** What PayPal approved. */
  PayerID?: string
  token?: string
}
export type Outcome = 'paid' | 'not delivered' | 'failed' | 'unknown' | 'no payment'

/** What the cloud knows of a payment. */
export async function outcomeOf(launch: PaidLaunch): Promise<Outcome> {
  const {payOrderNo, payAppId, result, PayerID, token} = launch
  const orderNo = payOrderNo || (await getPaymentInfo())?.config.orderId
  if (!orderNo) return 'no payment'
  if (validStripePay(payAppId) && result === 'fail') return 'failed'
  if (validStripePay(payAppId) && result === 'unship') return 'not delivered'
  if (validPaypalPay(payAppId) && PayerID) {
    try {
      await Post('/strategy.pay.CloudStoragePaypalConfirm', {orderNo, payerId: PayerID, token})
    } catch (refusal) {
      // Without an answer it may have charged: the order tells.
      if (Number(Object(refusal).code) > 10000) return 'failed'
    }
  }
  return askFor(orderNo)
}

export async function askFor(orderNo: string): Promise<Outcome> {
  const {region: environment, projectType} = edition
  const {status, result} = await checkPayResult({orderId: orderNo, environment, projectType})
  if (status === 'fail') return 'failed'
  if (!result) return 'unknown'
  return status === 'success' ? 'paid' : 'not delivered'
}
