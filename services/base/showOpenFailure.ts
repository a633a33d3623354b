import {isCanceled} from '@app/runtime/errors/errorCode'
import {t} from '@app/runtime/i18n/t'
import {showFailureToast} from '@app/runtime/screen/showFailureToast'

/**
 * Tells the user that the host couldn't open a page, unless the user canceled. An older app may lack the page, or the
 * plug-in may not be installed yet.
 */
export function showOpenFailure(failure: unknown): void {
  if (!isCanceled(failure)) showFailureToast(failure, t('services:loaded_failure_and_retry'))
}
