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

/** Names one hand-over to a payment app, so that its notice can be told from others. */
export const generatePaymentSessionId = (): string => `vas_${Date.now()}_${Math.random().toString(36).slice(2, 11)}`

interface Watch {
  sessionId: string
  payChannel: PayChannel
  onAbnormalNotice(notice: Notice): void
}

/** Listens for the end of one hand-over, five minutes at most. Gives a function that stops earlier. */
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

/** Hands the order to the host's payment SDK. The run is over by the time that its app fails, so that is only logged. */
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

/** The time that the phone needs to bring the payment app to the front. */
export const appOpens = (): Promise<void> => new Promise(done => setTimeout(done, 2000))
