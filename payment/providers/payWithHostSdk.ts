import {reportError} from '@app/runtime/errors/reportError'
import {encryptByBase64} from '@app/runtime/request/codec'
import {payBridge} from '../core/payBridge'
import {paymentError} from '../core/paymentError'
import {sendPaymentErrorLog} from '../core/paymentLog'
import type {CreatedPayment, PaymentConfig, PaymentOrderInfo} from '../core/types'
import {
  attachMainlandPayNativeNoticeMonitor,
  type PayChannel,
  type SdkNotice,
} from './attachMainlandPayNativeNoticeMonitor'
import {getPaymentPayload} from './getPaymentPayload'

/** Creates an ID for a payment in another app. The host's notice about its outcome contains the same ID. */
export const generatePaymentSessionId = (): string => `vas_${Date.now()}_${Math.random().toString(36).slice(2, 11)}`

export const buildPaymentSdkLogFromNativeNotice = (config: PaymentConfig, notice: SdkNotice) =>
  paymentError(config, 'payment_sdk', 'payment_sdk_payError', {error_info: notice})

interface SdkPayment {
  config: PaymentConfig
  orderInfo: PaymentOrderInfo
  payment: CreatedPayment
}

/** Hands the order over to the host's payment SDK without waiting for the outcome. Failures are only logged. */
export function payWithHostSdk(payChannel: PayChannel, {config, orderInfo, payment}: SdkPayment): void {
  const payInfo = encryptByBase64(getPaymentPayload(payment))
  const sessionId = generatePaymentSessionId()
  attachMainlandPayNativeNoticeMonitor({
    sessionId,
    payChannel,
    onAbnormalNotice: notice =>
      sendPaymentErrorLog({
        ...buildPaymentSdkLogFromNativeNotice(config, notice),
        paymentInfo: {orderInfo, configInfo: config, payInfo: payment},
      }),
  })
  payBridge.commonPay({payChannel, payInfo, sessionId}).catch(reportError)
}

/** Waits two seconds, so that the payment app can come to the foreground. */
export const delayForPaymentApp = (): Promise<void> => new Promise(done => setTimeout(done, 2000))
