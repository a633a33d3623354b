import type {ScreenTable} from '@app/runtime/screen/routes'
import type {Routes} from '../core/routes'

const importEditScene = async () => (await import('../editor/page/EditScene')).EditScene

const importHomeScreen = async () => (await import('../home/page/HomeScreen')).HomeScreen
const importSceneSetting = async () => (await import('../templates/SceneSetting')).SceneSetting

/** Maps each route to a function that loads its screen. */
export const routes: ScreenTable<Routes> = {
  SceneSetting: importSceneSetting,
  ManualDetailPage: importSceneSetting,
  AutoDetailPage: async () => (await import('../templates/AutoDetailPage')).AutoDetailPage,

  ActionConfig: async () => (await import('../homemode/ActionConfig')).ActionConfig,
  ScheduleEnable: async () => (await import('../homemode/ScheduleEnable')).ScheduleEnable,
  ScheduleConfig: async () => (await import('../homemode/ScheduleConfig')).ScheduleConfig,
  ScheduleAdd: async () => (await import('../homemode/ScheduleAdd')).ScheduleAdd,
  ArmedDeviceStatus: async () => (await import('../homemode/ArmedDeviceStatus')).ArmedDeviceStatus,

  SmartSceneSort: async () => (await import('../homepage/SmartSceneSort')).SmartSceneSort,
  DeviceSceneList: async () => (await import('../home/list/DeviceSceneList')).DeviceSceneList,
  SelectRange: async () => (await import('../editor/value/SelectRange')).SelectRange,
  SelectTime: async () => (await import('../editor/value/SelectTime')).SelectTime,
  SelectEnumeration: async () => (await import('../editor/value/SelectEnumeration')).SelectEnumeration,
  SelectMuilteRange: async () => (await import('../editor/scope/SelectMuilteRange')).SelectMuilteRange,
  SelectTabSlider: async () => (await import('../editor/value/SelectTabSlider')).SelectTabSlider,
  TimingSchedule: async () => (await import('../editor/time/TimingSchedule')).TimingSchedule,
  EffectiveTime: async () => (await import('../editor/time/EffectiveTime')).EffectiveTime,
  AutoExecScene: async () => (await import('../editor/targets/AutoExecScene')).AutoExecScene,
  AutoExecSceneAction: async () => (await import('../editor/targets/AutoExecSceneAction')).AutoExecSceneAction,
  ManualExecScene: async () => (await import('../editor/targets/ManualExecScene')).ManualExecScene,
  DNDMode: async () => (await import('../editor/targets/DNDMode')).DNDMode,
  FamilyMode: async () => (await import('../editor/targets/FamilyMode')).FamilyMode,
  editScene: importEditScene,
  EditScene: importEditScene,
  ConditionSettings: async () => (await import('../editor/targets/ConditionSettings')).ConditionSettings,
  SelectDevice: async () => (await import('../editor/device/SelectDevice')).SelectDevice,
  SelectDeviceTrigger: async () => (await import('../editor/device/SelectDeviceTrigger')).SelectDeviceTrigger,
  SelectDeviceStatus: async () => (await import('../editor/device/SelectDeviceStatus')).SelectDeviceStatus,
  SelectDeviceAction: async () => (await import('../editor/device/SelectDeviceAction')).SelectDeviceAction,
  SceneList: async () => (await import('../home/list/SceneListScreen')).SceneListScreen,
  HomeSceneSetting: async () => (await import('../homepage/HomeSceneSetting')).HomeSceneSetting,
  ValidityScope: async () => (await import('../editor/scope/ValidityScope')).ValidityScope,

  ExecutionLog: async () => (await import('../log/ExecutionLog')).ExecutionLog,

  Home: importHomeScreen,
  Recommend: importHomeScreen,

  SceneSiriList: async () => (await import('../shortcuts/SceneSiriList')).SceneSiriList,
  SiriShortcutList: async () => (await import('../shortcuts/SiriShortcutList')).SiriShortcutList,
  SiriFamilyList: async () => (await import('../shortcuts/SiriFamilyList')).SiriFamilyList,
  SiriFamilyDeviceList: async () => (await import('../shortcuts/SiriFamilyDeviceList')).SiriFamilyDeviceList,
  SiriFamilySceneList: async () => (await import('../shortcuts/SiriFamilySceneList')).SiriFamilySceneList,

  Weather: async () => (await import('../weather/Weather')).Weather,
  WeatherManager: async () => (await import('../weather/WeatherManager')).WeatherManager,
}
