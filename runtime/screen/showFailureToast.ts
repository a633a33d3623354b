import {toast} from '@app/ui/toast'
import {getThrownFields} from '../errors/getThrownFields'
import {reportError} from '../errors/reportError'

/**
 * Logs a failure and shows a toast with the server's reason, or with `fallbackText` if there is none or `hidesReason`
 * is set.
 */
export function showFailureToast(failure: unknown, fallbackText: string, hidesReason = false): void {
  reportError(failure)
  const reason = hidesReason ? '' : getServerReason(failure)
  toast.info(reason || fallbackText)
}

/** Returns the server's reason for a failure, or an empty string if there is none. */
function getServerReason(failure: unknown): string {
  const {errDesc} = getThrownFields<{errDesc: unknown}>(failure)
  return typeof errDesc === 'string' ? errDesc : ''
}
