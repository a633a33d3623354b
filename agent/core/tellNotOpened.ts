import {t} from '@app/runtime/i18n/t'
import {tellFailure} from '@app/runtime/screen/tellFailure'

/** Shows an error message if the host refuses to open a page that the user tapped. */
export const tellNotOpened = (failure: unknown): void => tellFailure(failure, t('device_common_operate_fail_try_again'))
