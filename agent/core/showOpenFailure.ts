import {t} from '@app/runtime/i18n/t'
import {showFailureToast} from '@app/runtime/screen/showFailureToast'

/** Shows an error message if the host refuses to open a page that the user tapped. */
export const showOpenFailure = (failure: unknown): void =>
  showFailureToast(failure, t('device_common_operate_fail_try_again'))
