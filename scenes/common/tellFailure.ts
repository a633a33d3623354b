import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'

/** Says why the server refused, or, where it gave no reason or the reason stays hidden, the page's own text. */
export function tellFailure(failure: unknown, text: string, hidesReason = false): void {
  reportError(failure)
  Toast.info((!hidesReason && Object(failure).errDesc) || text)
}
