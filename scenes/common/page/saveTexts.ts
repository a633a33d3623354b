import {t} from '@app/runtime/i18n/t'

/** Texts that `useSave` shows after saving a page, or failing to. */
export const saveTexts = () => ({savedText: t('common_saved'), failedText: t('device_manager_save_failed')})
