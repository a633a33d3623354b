import {t} from '@app/runtime/i18n/t'
import {getRemoteSourceUri} from '../../core/images'
import {type HomeActionProps, HomeActionScreen} from './HomeActionScreen'

/** Screen for an action that turns Do Not Disturb on or off for the home. */
export const DNDMode = (props: HomeActionProps) => (
  <HomeActionScreen
    {...props}
    messageType="selectDNDMode"
    subject={{
      title: t('smart_scene_dnd_action'),
      subTitle: t('smart_scene_home_dnd_enable_tips'),
      icon: getRemoteSourceUri('smart_mode_mute'),
    }}
    setting="DND"
    values={['on', 'off']}
    elementId="custom_dndMode_0f2e9a"
    saveElementId="custom_dndModeSave_39e6d1"
  />
)
