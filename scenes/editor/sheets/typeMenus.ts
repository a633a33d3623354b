import {isMainland} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'
import {sceneModuleConfig} from '../../core/config'
import type {SmartType} from '../../core/types'
import {WeatherUse} from '../../core/weatherUse'
import {DeviceUse} from '../device/deviceUse'
import {isGeofenceKind} from './itemKind'
import type {MenuEntry} from './TypeMenuSheet'

/** Returns the menu of triggers for an automation. OEM apps and the mainland edition don't support geofences. */
export function getConditionMenu(): MenuEntry[] {
  const supportsGeofences = sceneModuleConfig.isOEM === 'false' && !isMainland()
  const supported = supportsGeofences ? conditions : conditions.filter(kind => !isGeofenceKind(kind))
  return supported.map(translateEntry)
}

/** Returns the menu of actions for a scene. A manual scene can't run another manual scene. */
export function getActionMenu(smartType: SmartType): MenuEntry[] {
  const unsupportedRoutes: string[] = [isMainland() ? 'FamilyMode' : 'DNDMode']
  if (smartType === 'scene') unsupportedRoutes.push('ManualExecScene')
  return actions.filter(({route}) => !unsupportedRoutes.includes(route)).map(translateEntry)
}

const translateEntry = (entry: MenuEntry): MenuEntry => ({...entry, title: t(entry.title), subTitle: t(entry.subTitle)})

// Titles and subtitles are translation keys.
const conditions: MenuEntry[] = [
  {
    elementId: 'custom_selectCondition_deviceStatus_00001',
    icon: 'smart_mode_device',
    title: 'smart_scene_main_trig_by_device_detected',
    subTitle: 'smart_scene_main_trig_by_device_detected_subscribe',
    route: 'SelectDevice',
    params: {type: DeviceUse.Trigger},
  },
  {
    elementId: 'custom_selectCondition_locationArrive_00002',
    icon: 'smart_mode_location',
    title: 'smart_scene_main_trig_by_arrive_somewhere',
    subTitle: 'smart_scene_main_trig_by_arrive_somewhere_subscribe',
    route: 'GEOINTO',
  },
  {
    elementId: 'custom_selectCondition_locationLeave_00003',
    icon: 'smart_mode_location_away',
    title: 'smart_scene_main_trig_by_leave_somewhere',
    subTitle: 'smart_scene_main_trig_by_leave_somewhere_subscribe',
    route: 'GEOOUTOF',
  },
  {
    elementId: 'custom_selectCondition_schedule_00004',
    icon: 'smart_mode_custom_ring',
    title: 'smart_scene_main_trig_by_schedule',
    subTitle: 'smart_scene_main_trig_by_schedule_subscribe',
    route: 'TimingSchedule',
  },
  {
    elementId: 'custom_selectCondition_weather_00005',
    icon: 'smart_mode_weatherchanges',
    title: 'smart_scene_add_conditions_weather_change',
    subTitle: 'smart_scene_add_conditions_weather_change_eg',
    route: 'Weather',
    params: {type: WeatherUse.Trigger},
  },
]

const actions: MenuEntry[] = [
  {
    elementId: 'custom_selectAction_deviceAction_00001',
    icon: 'smart_mode_device',
    title: 'smart_scene_device_action',
    subTitle: 'smart_scene_device_action_discribe',
    route: 'SelectDevice',
    params: {type: DeviceUse.Action},
  },
  {
    elementId: 'custom_selectAction_manualScene_00002',
    icon: 'smart_mode_click',
    title: 'smart_select_action_manual_scene',
    subTitle: 'smart_select_action_manual_scene_explain',
    route: 'ManualExecScene',
  },
  {
    elementId: 'custom_selectAction_AutoScene_00003',
    icon: 'smart_mode_addaction_auto',
    title: 'smart_select_action_auto_scene',
    subTitle: 'smart_select_action_auto_scene_explain',
    route: 'AutoExecScene',
  },
  {
    elementId: 'custom_selectAction_dnd_00004',
    icon: 'smart_mode_mute',
    title: 'smart_scene_dnd_action',
    subTitle: 'smart_scene_home_dnd_enable_tips',
    route: 'DNDMode',
  },
  {
    elementId: 'custom_selectAction_familyMode_00004',
    icon: 'smart_mode_home_mode_switch',
    title: 'smart_scene_add_action_popup_home_mode',
    subTitle: 'smart_scene_add_action_popup_home_mode_tips',
    route: 'FamilyMode',
  },
]
