import {Dialog} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'

/** Says that a scene has nothing to do yet, and leads to where that is set. */
export const askForSettings = (openSettings: () => void): void =>
  Dialog.show({
    content: t('smart_scene_go_to_setting_tip'),
    confirmText: t('button.setting'),
    onConfirm: openSettings,
  })
