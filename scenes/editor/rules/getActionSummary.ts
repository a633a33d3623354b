import {t} from '@app/runtime/i18n/t'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getSceneImage} from '../../common/scene/getSceneImage'
import {getImageSource} from '../../core/images'
import type {ActionItem, NonDeviceAction} from '../../core/types'

export interface ActionSummary {
  icon: RemoteImageSource | undefined
  title: string
  subIcon?: RemoteImageSource | undefined
  subtitle?: string
}

/**
 * Whether an action changes the home mode or Do Not Disturb, switches an automation, or runs a manual scene. All others
 * are displayed as device actions.
 */
export const isNonDeviceAction = (item: ActionItem): item is NonDeviceAction =>
  ['USER', 'AUTO', 'SCENE'].includes(item.entityType)

/**
 * Returns the icons and texts of a row for an action without a device. `familyName` must already be formatted for
 * display.
 */
export function getActionSummary(action: NonDeviceAction, familyName: string): ActionSummary {
  const {entityType, entityName = '', icon, properties} = action
  if (entityType === 'SCENE')
    return {
      icon: getSceneImage(icon),
      title: entityName,
      subIcon: getImageSource('smart_icon_manual'),
      subtitle: t('smart_select_action_manual_scene_execute'),
    }
  if (entityType === 'AUTO')
    return {
      icon: getSceneImage(icon),
      title: entityName,
      ...getSwitchSummary(String(properties.automationEnable) === '1'),
    }
  const changesHomeMode = properties.DND === undefined
  if (changesHomeMode)
    return {
      icon: getImageSource('smart_mode_home_mode_switch'),
      title: familyName,
      ...getHomeModeSummary(properties.FAMILY_ARM),
    }
  const isOn = properties.DND === 'on'
  return {
    // The names of these two images are swapped: the "off" image stands for muted notifications.
    icon: getImageSource(isOn ? 'smart_mode_mute_off' : 'smart_mode_mute'),
    title: t('smart_scene_dnd_action'),
    ...getSwitchSummary(isOn),
  }
}

const getSwitchSummary = (isOn: boolean) => ({
  subIcon: getImageSource(isOn ? 'smart_icon_enable' : 'smart_icon_disable'),
  subtitle: t(isOn ? 'common_enable' : 'device_manager_audio_encode_control_new_ctip'),
})

const homeModes: Record<string, {icon: string; textKey: string}> = {
  away: {icon: 'smart_icon_away_mode', textKey: 'smart_scene_recommended_condition_hub_away_mode'},
  home: {icon: 'smart_icon_home_mode', textKey: 'smart_scene_recommended_condition_hub_home_mode'},
  disarmed: {
    icon: 'smart_icon_disarmed',
    textKey: 'scene_smart_scene_recommended_scheduled_disarm_hub_action',
  },
}

function getHomeModeSummary(mode: unknown) {
  const homeMode = homeModes[String(mode)]
  if (!homeMode) return {}
  return {subIcon: getImageSource(homeMode.icon), subtitle: t(homeMode.textKey)}
}
