import {t} from '@app/runtime/i18n/t'
import {createThrottle} from '@app/ui/createThrottle'
import {toast} from '@app/ui/toast'

/** Translation keys of the messages for the server's error codes. */
const shopErrorKeys: Record<number, string> = {13400: 'response.error.12101', 13002: 'service.abormal.devStatus'}
const planErrorKeys: typeof shopErrorKeys = {
  ...shopErrorKeys,
  12001: 'response.error.12001',
  12002: 'response.error.12001',
}

/** Shows the message for a server error code. Returns false if the code has no message. */
export const showShopError = (code: unknown): boolean => showMessage(shopErrorKeys[Number(code)])

/** Like `showShopError`, but for requests outside the shop. Also has a message for an expired session. */
export const showPlanError = (code: unknown): boolean => showMessage(planErrorKeys[Number(code)])

function showMessage(key: string | undefined): boolean {
  if (key === undefined) return false
  toast.info(t(key))
  return true
}

const OFFLINE_MESSAGE_INTERVAL_MS = 1500
const canShowOfflineMessage = createThrottle()

/**
 * Shows that there is no network. Appears only once if all requests of a screen fail together, and at the bottom, clear
 * of the screen's own messages. Returns true even if it doesn't appear again, because the user has seen it.
 */
export function showOfflineMessage(key = 'error.offline'): true {
  if (canShowOfflineMessage(OFFLINE_MESSAGE_INTERVAL_MS)) toast.info(t(key), undefined, 'bottom')
  return true
}
