import {Dialog} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'

/** Tells the user that a scene has nothing to do yet and offers to open its settings. */
export const showEmptySceneDialog = (openSettings: () => void): void =>
  Dialog.show({
    content: t('smart_scene_go_to_setting_tip'),
    confirmText: t('button.setting'),
    onConfirm: openSettings,
  })
