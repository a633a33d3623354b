import {t} from '@app/runtime/i18n/t'
import {showFailureToast} from '@app/runtime/screen/showFailureToast'

/** Error code of the host when the user has canceled a dialog. */
const CANCELED = -995

/**
 * Tells the user that the host couldn't open a page, unless the user canceled. An older app may lack the page, or the
 * plug-in may not be installed yet.
 */
export function showOpenFailure(failure: unknown): void {
  if (Number(Object(failure).code) !== CANCELED) showFailureToast(failure, t('services:loaded_failure_and_retry'))
}
