import {onHostEvent, readPayload} from '@app/runtime/bridge/hostEvents'
import {reportError} from '@app/runtime/errors/reportError'
import {encryptByBase64} from '@app/runtime/request/codec'
import {payBridge} from '../core/payBridge'
import {paymentError} from '../core/paymentError'
import {sendPaymentErrorLog} from '../core/paymentLog'
import type {CreatedPayment, PaymentConfig, PaymentOrderInfo} from '../core/types'
import {htmlOf} from './htmlOf'

export type PayChannel = 'Alipay' | 'WXPay'
type Notice = Record<string, unknown>

const WATCHED_MS = 5 * 60_000
const FINAL = ['success', 'fail', 'cancel']

/** Creates an ID for one handover to a payment app, to recognize the notice about it. */
export const generatePaymentSessionId = (): string => `vas_${Date.now()}_${Math.random().toString(36).slice(2, 11)}`

interface Watch {
  sessionId: string
  payChannel: PayChannel
  onAbnormalNotice(notice: Notice): void
}

/**
 * Listens for the notice that ends one handover to a payment app, for at most five minutes. Returns a function that
 * stops it earlier.
 */
export function attachMainlandPayNativeNoticeMonitor({sessionId, payChannel, onAbnormalNotice}: Watch): () => void {
  const listening = onHostEvent('ADD_SERVICE_NOTICE', payload => {
    const notice = readPayload(payload)
    const isOurs = notice.sessionId === sessionId && String(notice.type).toLowerCase() === payChannel.toLowerCase()
    if (!isOurs || !FINAL.includes(String(notice.state))) return
    stop()
    if (notice.state !== 'success') onAbnormalNotice(notice)
  })
  const timer = setTimeout(() => stop(), WATCHED_MS)
  function stop() {
    clearTimeout(timer)
    listening.remove()
  }
  return stop
}

export const buildPaymentSdkLogFromNativeNotice = (config: PaymentConfig, notice: Notice) =>
  paymentError(config, 'payment_sdk', 'payment_sdk_payError', {error_info: notice})

/**
 * Hands the order over to the host's payment SDK. A failure in the payment app is only logged, because the payment's
 * `run` has resolved by then.
 */
export function payInApp(
  payChannel: PayChannel,
  config: PaymentConfig,
  orderInfo: PaymentOrderInfo,
  payment: CreatedPayment,
): void {
  const payInfo = encryptByBase64(htmlOf(payment))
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

/** Waits until the payment app has had time to come to the foreground. */
export const appOpens = (): Promise<void> => new Promise(done => setTimeout(done, 2000))
