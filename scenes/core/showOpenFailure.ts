import {t} from '@app/runtime/i18n/t'
import {showFailureToast} from '@app/runtime/screen/showFailureToast'

/** Tells the user that the host couldn't open a page, and logs the error. */
export const showOpenFailure = (failure: unknown): void => showFailureToast(failure, t('loaded_failure_and_retry'))
