import {getErrorCode} from '@app/runtime/errors/errorCode'
import {toast} from '@app/ui/toast'
import {showOfflineMessage, showShopError} from './errorToasts'
import {isNetworkError, wasErrorShown} from './request'

/**
 * Tells the user why something failed, or shows `text` if the reason is unknown. Does nothing if the user has already
 * seen a message.
 */
export function showFailure(failure: unknown, text: string): void {
  if (wasErrorShown(failure)) return
  if (isNetworkError(failure)) {
    showOfflineMessage()
    return
  }
  const isReasonShown = showShopError(getErrorCode(failure))
  if (!isReasonShown) toast.info(text)
}
