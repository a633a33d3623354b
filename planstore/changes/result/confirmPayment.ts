import {validApplePay, validMomoPay, validPaypalPay, validStripePay} from '@app/payment/core/providerOf'
import {checkPayResult} from '@app/payment/result/checkPayResult'
import {edition} from '@app/runtime/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {protectModuleConfig} from '../../core/config'
import {isOEM} from '../../core/editionSwitches'
import {CloudStoragePaypalConfirm, GetTxOrderInfo} from '../../core/services/orders'
import type {PayResultPage} from './readPayResult'

/** 'unknown': nobody could be asked, so it may be paid or not. */
export type Confirmed = 'success' | 'downgrade' | 'unship' | 'fail' | 'unknown'

const approved = new Map<string, Promise<boolean>>()

/** Has PayPal charge the order, once however many pages show it. Gives false when it was refused. */
function approve({orderNo, payAppId, approval}: PayResultPage): Promise<boolean> {
  const sent =
    approved.get(orderNo) ??
    CloudStoragePaypalConfirm({...approval, payAppId, orderNo, payTypeVersion: 'paypal_v2'}).then(
      () => true,
      failure => {
        reportError(failure)
        // Without an answer it may have charged.
        return failure instanceof Error
      },
    )
  approved.set(orderNo, sent)
  return sent
}

/** Learns from the server whether an order is paid and delivered. Never fails. */
export async function confirmPayment(page: PayResultPage): Promise<Confirmed> {
  const {orderNo, payAppId, result, operateNo, originalTransactionId} = page
  if (validStripePay(payAppId)) {
    // Anybody can write "success" into a link, so that is asked for.
    if (result === 'unship' || result === 'fail') return result
    if (result !== 'success') reportError(`stripe result error:${result}`)
  }
  if (validPaypalPay(payAppId) && !(await approve(page))) return 'fail'

  const isAppStore = validApplePay(payAppId)
  const {status, result: answer} = await checkPayResult({
    orderId: orderNo,
    environment: 'oversea',
    projectType: isOEM ? 'OEM' : edition.projectType,
    allCount: validPaypalPay(payAppId) || validMomoPay(payAppId) ? 14 : 10,
    ...(isAppStore && {appleFlag: protectModuleConfig.appleFlag, operateId: operateNo}),
  })
  if (!answer) return 'unknown'
  if (isAppStore && status === 'unship' && answer.orderCheckType === 'downgrade') return 'downgrade'
  if (isAppStore && status === 'fail' && originalTransactionId)
    await GetTxOrderInfo({thirdTxnId: originalTransactionId}).catch(reportError)
  return status
}
