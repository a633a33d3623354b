import {t} from '@app/runtime/i18n/t'

/** Returns the default toast texts for `useSave`. */
export const getSaveResultTexts = () => ({savedText: t('common_saved'), failedText: t('device_manager_save_failed')})
