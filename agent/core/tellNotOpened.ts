import {t} from '@app/runtime/i18n/t'
import {tellFailure} from '@app/runtime/screen/tellFailure'

/** The host refused to open a page that the user has tapped for. */
export const tellNotOpened = (failure: unknown): void => tellFailure(failure, t('device_common_operate_fail_try_again'))
