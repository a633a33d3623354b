import {toast} from '@app/ui/toast'
import {reportError} from '../errors/reportError'

/** Says why the server refused, or, where it gave no reason or the reason stays hidden, the page's own text. */
export function tellFailure(failure: unknown, text: string, hidesReason = false): void {
  reportError(failure)
  const {errDesc} = Object(failure)
  toast.info(!hidesReason && typeof errDesc === 'string' && errDesc ? errDesc : text)
}
