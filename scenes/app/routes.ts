import type {RouteTable} from '@app/runtime/plugin/types'

const plain = async () => (await import('./PlainScreen')).PlainScreen

/** Every screen by its route. */
export const routes: RouteTable = {
  SceneSetting: plain,
  ManualDetailPage: plain,
  AutoDetailPage: plain,

  ActionConfig: plain,
  ScheduleEnable: plain,
  ScheduleConfig: plain,
  ScheduleAdd: plain,
  ArmedDeviceStatus: plain,

  SmartSceneSort: plain,
  DeviceSceneList: plain,
  SelectRange: plain,
  SelectTime: plain,
  SelectEnumeration: plain,
  SelectMuilteRange: plain,
  SelectTabSlider: plain,
  TimingSchedule: plain,
  EffectiveTime: plain,
  AutoExecScene: plain,
  AutoExecSceneAction: plain,
  ManualExecScene: plain,
  DNDMode: plain,
  FamilyMode: plain,
  editScene: plain,
  EditScene: plain,
  ConditionSettings: plain,
  SelectDevice: plain,
  SelectDeviceTrigger: plain,
  SelectDeviceStatus: plain,
  SelectDeviceAction: plain,
  SceneList: plain,
  HomeSceneSetting: plain,
  ValidityScope: plain,

  ExecutionLog: plain,

  Home: plain,
  Recommend: plain,

  SceneSiriList: plain,
  SiriShortcutList: plain,
  SiriFamilyList: plain,
  SiriFamilyDeviceList: plain,
  SiriFamilySceneList: plain,

  Weather: plain,
  WeatherManager: plain,
}
