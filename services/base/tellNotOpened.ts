import {t} from '@app/runtime/i18n/t'
import {tellFailure} from '@app/runtime/screen/tellFailure'

/** Error code of the host when the user has canceled a dialog. */
const CANCELLED = -995

/**
 * Tells the user that the host couldn't open a page, unless the user canceled. An older app may lack the page, or the
 * plug-in may not be installed yet.
 */
export function tellNotOpened(failure: unknown): void {
  if (Number(Object(failure).code) !== CANCELLED) tellFailure(failure, t('services:loaded_failure_and_retry'))
}
