import {onHostEvent, parseHostPayload} from '@app/runtime/bridge/hostEvents'
import {reportError} from '@app/runtime/errors/reportError'
import {encryptByBase64} from '@app/runtime/request/codec'
import {payBridge} from '../core/payBridge'
import {paymentError} from '../core/paymentError'
import {sendPaymentErrorLog} from '../core/paymentLog'
import type {CreatedPayment, PaymentConfig, PaymentOrderInfo} from '../core/types'
import {getPaymentPayload} from './getPaymentPayload'

export type PayChannel = 'Alipay' | 'WXPay'
type Notice = Record<string, unknown>

const MONITOR_TIMEOUT_MS = 5 * 60_000
const FINAL_STATES = ['success', 'fail', 'cancel']

/** Creates an ID for a payment in another app. The host's notice about its outcome contains the same ID. */
export const generatePaymentSessionId = (): string => `vas_${Date.now()}_${Math.random().toString(36).slice(2, 11)}`

interface MonitorOptions {
  sessionId: string
  payChannel: PayChannel
  onAbnormalNotice(notice: Notice): void
}

/**
 * Waits up to five minutes for the host's notice about a payment in another app, and calls `onAbnormalNotice` unless
 * the payment succeeded. The returned function stops waiting.
 */
export function attachMainlandPayNativeNoticeMonitor({
  sessionId,
  payChannel,
  onAbnormalNotice,
}: MonitorOptions): () => void {
  const listening = onHostEvent('ADD_SERVICE_NOTICE', payload => {
    const notice = parseHostPayload(payload)
    const isOurs = notice.sessionId === sessionId && String(notice.type).toLowerCase() === payChannel.toLowerCase()
    if (!isOurs || !FINAL_STATES.includes(String(notice.state))) return
    stop()
    if (notice.state !== 'success') onAbnormalNotice(notice)
  })
  const timer = setTimeout(() => stop(), MONITOR_TIMEOUT_MS)
  function stop() {
    clearTimeout(timer)
    listening.remove()
  }
  return stop
}

export const buildPaymentSdkLogFromNativeNotice = (config: PaymentConfig, notice: Notice) =>
  paymentError(config, 'payment_sdk', 'payment_sdk_payError', {error_info: notice})

/** Hands the order over to the host's payment SDK without waiting for the outcome. Failures are only logged. */
export function payWithHostSdk(
  payChannel: PayChannel,
  config: PaymentConfig,
  orderInfo: PaymentOrderInfo,
  payment: CreatedPayment,
): void {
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
