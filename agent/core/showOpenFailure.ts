import {t} from '@app/runtime/i18n/t'
import {showFailureToast} from '@app/runtime/screen/showFailureToast'

/** Tells the user that the host refused to open a page. */
export const showOpenFailure = (failure: unknown): void =>
  showFailureToast(failure, t('device_common_operate_fail_try_again'))
