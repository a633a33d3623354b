import {t} from '@app/runtime/i18n/t'
import type {MenuEntry} from '../sheets/TypeMenuSheet'
import {getConditionMenu} from '../sheets/typeMenus'

const elementIds: Record<string, string> = {
  SelectDevice: 'custom_settingCondition_deviceStatus_000002',
  GEOINTO: 'custom_settingCondition_locationArrive_00003',
  GEOOUTOF: 'custom_settingCondition_locationLeave_00004',
  TimingSchedule: 'custom_settingCondition_schedule_00005',
  Weather: 'custom_settingCondition_weather_00006',
}

/** Returns the editor's menu of triggers, with the analytics element IDs of `ConditionSettings`. */
export const getTriggerMenu = (): MenuEntry[] =>
  getConditionMenu().map(kind => ({...kind, elementId: elementIds[kind.route] ?? kind.elementId}))

/** Returns the menu entry for a manual scene. */
export const getManualSceneEntry = (): MenuEntry => ({
  elementId: 'custom_settingCondition_manual_000001',
  icon: 'smart_mode_click',
  title: t('smart_scene_main_trig_by_manual'),
  subTitle: t('smart_scene_main_trig_by_manual_subscribe'),
  route: 'EditScene',
})
