import {onHostEvent, parseHostPayload} from '@app/runtime/bridge/hostEvents'

export type PayChannel = 'Alipay' | 'WXPay'
export type SdkNotice = Record<string, unknown>

const MONITOR_TIMEOUT_MS = 5 * 60_000
const FINAL_STATES = ['success', 'fail', 'cancel']

interface MonitorOptions {
  sessionId: string
  payChannel: PayChannel
  onAbnormalNotice(notice: SdkNotice): void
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
  function stop() {
    clearTimeout(timer)
    listening.remove()
  }
  const timer = setTimeout(stop, MONITOR_TIMEOUT_MS)
  const listening = onHostEvent('ADD_SERVICE_NOTICE', payload => {
    const notice = parseHostPayload(payload)
    const {type, state} = notice
    const isOurs = notice.sessionId === sessionId && String(type).toLowerCase() === payChannel.toLowerCase()
    const isFinal = FINAL_STATES.includes(String(state))
    if (!isOurs || !isFinal) return
    stop()
    if (state !== 'success') onAbnormalNotice(notice)
  })
  return stop
}
