import {t} from '@app/runtime/i18n/t'
import {tellFailure} from '@app/runtime/screen/tellFailure'

/** Tells the user that the host failed to open the page they tapped for, and logs the error. */
export const tellNotOpened = (failure: unknown): void => tellFailure(failure, t('loaded_failure_and_retry'))
