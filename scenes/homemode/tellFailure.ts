import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'

/** Says why the server refused, or, where it gave no reason, the page's own text. */
export function tellFailure(failure: unknown, text: string): void {
  reportError(failure)
  Toast.info(Object(failure).errDesc || text)
}
