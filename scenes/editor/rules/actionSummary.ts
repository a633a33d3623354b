import {t} from '@app/runtime/i18n/t'
import type {PictureSource} from '@app/runtime/remotePictures'
import {scenePicture} from '../../common/scene/scenePicture'
import {pictureOf} from '../../core/pictures'
import type {ActionItem, SceneAction} from '../../core/types'

export interface ActionSummary {
  icon: PictureSource | undefined
  title: string
  subIcon?: PictureSource | undefined
  subtitle?: string
}

/**
 * Whether an action changes the home, an automation or a manual scene. All other actions are displayed as device
 * actions.
 */
export const isSceneAction = (item: ActionItem): item is SceneAction =>
  ['USER', 'AUTO', 'SCENE'].includes(item.entityType)

/**
 * Returns the icons and texts of a row for an action without a device. `familyName` must already be formatted for
 * display.
 */
export function actionSummary(action: SceneAction, familyName: string): ActionSummary {
  const {entityType, entityName = '', icon, properties} = action
  if (entityType === 'SCENE')
    return {
      icon: scenePicture(icon),
      title: entityName,
      subIcon: pictureOf('smart_icon_manual'),
      subtitle: t('smart_select_action_manual_scene_execute'),
    }
  if (entityType === 'AUTO')
    return {icon: scenePicture(icon), title: entityName, ...switched(String(properties.automationEnable) === '1')}
  if (properties.DND === undefined)
    return {icon: pictureOf('smart_mode_home_mode_switch'), title: familyName, ...homeMode(properties.FAMILY_ARM)}
  const isOn = properties.DND === 'on'
  return {
    icon: pictureOf(isOn ? 'smart_mode_mute_off' : 'smart_mode_mute'),
    title: t('smart_scene_dnd_action'),
    ...switched(isOn),
  }
}

const switched = (isOn: boolean) => ({
  subIcon: pictureOf(isOn ? 'smart_icon_enable' : 'smart_icon_disable'),
  subtitle: t(isOn ? 'common_enable' : 'device_manager_audio_encode_control_new_ctip'),
})

const homeModes: Record<string, [icon: string, text: string]> = {
  away: ['smart_icon_away_mode', 'smart_scene_recommended_condition_hub_away_mode'],
  home: ['smart_icon_home_mode', 'smart_scene_recommended_condition_hub_home_mode'],
  disarmed: ['smart_icon_disarmed', 'scene_smart_scene_recommended_scheduled_disarm_hub_action'],
}

function homeMode(mode: unknown) {
  const [icon, text] = homeModes[String(mode)] ?? []
  return text ? {subIcon: pictureOf(icon), subtitle: t(text)} : {}
}
