import {t} from '@app/runtime/i18n/t'

/** What a page says of what it has sent, for `useSave`. */
export const saveTexts = () => ({savedText: t('common_saved'), failedText: t('device_manager_save_failed')})
