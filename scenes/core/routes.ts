import type {Navigation, ScreenProps, Target} from '@app/runtime/screen/routes'
import type {
  ChannelProperties,
  DeviceCondition,
  EffectivePeriod,
  Id,
  PickedDevice,
  Properties,
  Range,
  SceneInfo,
  ScheduleSegment,
  SliderRule,
  SmartType,
  WeekPlan,
} from './types'
import type {WeatherUse} from './weatherUse'

/**
 * Parameters of screens where the user creates or edits a condition or an action. `from` is the screen that gets the
 * result.
 */
export interface PickerParams {
  id?: Id | undefined
  smartType?: SmartType | undefined
  from?: string | undefined
}

/** Parameters of screens where the user creates or edits a condition or an action of one device. */
export interface DevicePickerParams extends PickerParams {
  deviceInfo: PickedDevice
  /** Properties of the condition or action being edited. */
  properties?: Properties
}

/** Parameters of screens that set the value of a trigger. */
export interface ValuePickerParams extends DevicePickerParams {
  /** The trigger's key. */
  msgType: string
  showType?: number
  entityType?: DeviceCondition['entityType']
  chnId?: string | null
}

export interface ScaleParams {
  /** `range` is the minimum and maximum of the scale, `list` the selected part of it. */
  range?: Range
  list: Range
  unit?: string
  step?: number
  multiple?: number
  rule?: SliderRule
}

export interface DeviceActionParams extends DevicePickerParams {
  channelProperties?: ChannelProperties[]
  /** Scene of the action being edited, or 0 if that scene isn't saved yet. Undefined for a new action. */
  sceneId?: Id
  /** Whether the AI agent opened the editor. */
  isAgentInnerRN?: boolean
}

/** `properties` are those of the action being edited. */
type HomeActionParams = (PickerParams & {properties?: Properties}) | undefined
type TemplateParams = {recommendSceneType?: Id; familyId?: string} | undefined
type EditSceneParams =
  {selectedSceneInfo?: unknown; showHomepage?: boolean; familyId?: string; smartType?: SmartType} | undefined

export interface WeatherParams {
  type?: WeatherUse
  from?: string
  /** Kind of weather condition, a `WeatherSmartType`. */
  smartType?: 1 | 2 | 3 | 4 | 5
  /** Weather condition being edited. Undefined for a new one. */
  cond?: string
}

/** Names that the home has given to its Arm and Disarm modes. */
export interface ModeNames {
  armName?: string | undefined
  disarmName?: string | undefined
}

export interface ActionConfigParams {
  familyId?: string
  /** "create", the default in route params, sets up the home mode. Any other value edits one of its two scenes. */
  createType?: string
  sceneId?: Id
  sceneName?: string
}

/** `shortcutName` is the title under which the shortcut is added to Siri. */
interface ShortcutParams {
  shortcutType: 'disturb' | 'palyAll' | 'openDevice'
  shortcutName: string
}

/** Parameters of all screens. Those that the host passes when it opens a container are in the app store instead. */
export interface Routes {
  Home: undefined
  Recommend: undefined
  SceneList: undefined
  DeviceSceneList: undefined
  HomeSceneSetting: undefined
  SmartSceneSort: undefined
  ExecutionLog: {familyId: string} | undefined

  SceneSetting: TemplateParams
  ManualDetailPage: TemplateParams
  AutoDetailPage: TemplateParams

  ActionConfig: ActionConfigParams | undefined
  ScheduleEnable: undefined
  /** `noticeRefresh` is set for a new schedule. Leaving the screen then sends a `refreshView` message. */
  ScheduleConfig: (ModeNames & {familyId?: string; scheduleId?: Id | undefined; noticeRefresh?: boolean}) | undefined
  /**
   * `rangeInfo` is the segment that was tapped. `planList` is the schedule so far, if there is one, converted to local
   * time with `utcOffset`.
   */
  ScheduleAdd: ModeNames & {scheduleId: Id; planList?: WeekPlan; utcOffset?: number; rangeInfo?: ScheduleSegment}
  ArmedDeviceStatus: (ModeNames & {familyId?: string}) | undefined

  editScene: EditSceneParams
  EditScene: EditSceneParams
  ConditionSettings: undefined
  ValidityScope: Partial<Pick<SceneInfo, 'statusMatchType' | 'statusConditionList'>> | undefined
  /** `type` is a `DeviceUse`: 1 for a trigger, 2 for an action, 3 for a state. */
  SelectDevice: PickerParams & {type: 1 | 2 | 3}
  SelectDeviceTrigger: DevicePickerParams & {chnId?: string | null}
  SelectDeviceStatus: DevicePickerParams
  SelectDeviceAction: DeviceActionParams
  SelectEnumeration: ValuePickerParams
  SelectTime: ValuePickerParams
  SelectTabSlider: ValuePickerParams & ScaleParams
  SelectRange: ValuePickerParams & ScaleParams & {type?: string}
  SelectMuilteRange: DevicePickerParams & {
    /** Key of the state that the range applies to. */
    msgType: string
    type: 'temperature' | 'humidity'
    unit: string
    range: Range
    list: Range
    rule?: SliderRule
  }
  TimingSchedule: (PickerParams & {properties?: {cron?: string}}) | undefined
  /** With `backType` "pop", the screen goes back to the previous one instead of the editor. */
  EffectiveTime: {effectiveTime?: EffectivePeriod; backType?: 'pop'} | undefined
  AutoExecScene: PickerParams | undefined
  AutoExecSceneAction: {sceneInfo: {id: Id; name?: string; picture?: string}; properties?: Properties}
  /** `sceneInfo` is the scene that the action being edited runs. */
  ManualExecScene: (PickerParams & {sceneInfo?: {entityId?: Id}}) | undefined
  DNDMode: HomeActionParams
  FamilyMode: HomeActionParams
  Weather: WeatherParams | undefined
  WeatherManager: WeatherParams | undefined

  SceneSiriList: {familyId: string} | undefined
  SiriShortcutList: undefined
  SiriFamilyList: ShortcutParams
  SiriFamilyDeviceList: ShortcutParams
  SiriFamilySceneList: undefined
}
export type RouteName = keyof Routes

export type SceneNavigation = Navigation<Routes>
export type SceneScreenProps<Name extends RouteName> = ScreenProps<Routes, Name>
export type SceneTarget<Name extends RouteName = RouteName> = Target<Routes, Name>
