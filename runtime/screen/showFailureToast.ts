import {toast} from '@app/ui/toast'
import {reportError} from '../errors/reportError'

/**
 * Logs a failure and shows a toast with the server's reason, or with `fallbackText` if there is none or `hidesReason`
 * is set.
 */
export function showFailureToast(failure: unknown, fallbackText: string, hidesReason = false): void {
  reportError(failure)
  const {errDesc} = Object(failure)
  toast.info(!hidesReason && typeof errDesc === 'string' && errDesc ? errDesc : fallbackText)
}
