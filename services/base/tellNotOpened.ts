import {t} from '@app/runtime/i18n/t'
import {tellFailure} from '@app/runtime/screen/tellFailure'

/** The user has changed their mind in a dialog of the host's. */
const CANCELLED = -995

/** The host refused to open a page: an older app may lack it, or the plug-in isn't on the phone yet. */
export function tellNotOpened(failure: unknown): void {
  if (Number(Object(failure).code) !== CANCELLED) tellFailure(failure, t('services:loaded_failure_and_retry'))
}
