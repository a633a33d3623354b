import type {Navigation, ScreenProps, Target} from '@app/runtime/screen/routes'
import type {
  ChannelProperties,
  DeviceCondition,
  DeviceRecord,
  EffectivePeriod,
  Id,
  Properties,
  Range,
  SceneInfo,
  ScheduleSegment,
  SliderRule,
  SmartType,
  WeekPlan,
} from './types'

/**
 * Parameters of screens that create a condition or an action: the scene that it belongs to and, in `from`, the screen
 * that gets the result.
 */
export interface Request {
  id?: Id | undefined
  smartType?: SmartType | undefined
  from?: string | undefined
}

/** Parameters of screens that create a condition or an action of one device. */
export interface DeviceRequest extends Request {
  /** The device, including the channel that the condition applies to. */
  deviceInfo: DeviceRecord
  /** Properties of the condition or action being edited. */
  properties?: Properties
}

/** Parameters of screens that set the value of a trigger. */
export interface ValueRequest extends DeviceRequest {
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

export interface DeviceActionParams extends DeviceRequest {
  channelProperties?: ChannelProperties[]
  /** Set only when an existing action is edited. */
  sceneId?: Id
  isAgentInnerRN?: boolean
}

/** `properties` are those of the action being edited. */
type HomeAction = (Request & {properties?: Properties}) | undefined
type OfTemplate = {recommendSceneType?: Id; familyId?: string} | undefined
type Edited =
  {selectedSceneInfo?: unknown; showHomepage?: boolean; familyId?: string; smartType?: SmartType} | undefined

export interface WeatherParams {
  /** 1 if the weather triggers the automation, 2 if it only restricts when the automation runs. */
  type?: 1 | 2
  from?: string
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
  /** "create" sets up the home mode. With any other value, one of its two scenes is edited. */
  createType?: string
  sceneId?: Id
  sceneName?: string
}

/** `shortcutName` is the title that the shortcut is added under. */
interface ShortcutParams {
  shortcutType: 'disturb' | 'palyAll' | 'openDevice'
  shortcutName: string
}

/** Parameters of all screens. The parameters that a container was opened with are in the store instead. */
export interface Routes {
  Home: undefined
  Recommend: undefined
  SceneList: undefined
  DeviceSceneList: undefined
  HomeSceneSetting: undefined
  SmartSceneSort: undefined
  ExecutionLog: {familyId: string} | undefined

  SceneSetting: OfTemplate
  ManualDetailPage: OfTemplate
  AutoDetailPage: OfTemplate

  ActionConfig: ActionConfigParams | undefined
  ScheduleEnable: undefined
  /** `noticeRefresh` is set for a new schedule, so that leaving the screen tells the lists to refresh. */
  ScheduleConfig: (ModeNames & {familyId?: string; scheduleId?: Id | undefined; noticeRefresh?: boolean}) | undefined
  /**
   * `rangeInfo` is the segment that was tapped. Without `planList`, the week is planned from scratch. `utcOffset` is
   * the time zone in which `planList` was read.
   */
  ScheduleAdd: ModeNames & {scheduleId: Id; planList?: WeekPlan; utcOffset?: number; rangeInfo?: ScheduleSegment}
  ArmedDeviceStatus: (ModeNames & {familyId?: string}) | undefined

  editScene: Edited
  EditScene: Edited
  ConditionSettings: undefined
  ValidityScope: Partial<Pick<SceneInfo, 'statusMatchType' | 'statusConditionList'>> | undefined
  /** `type`: 1 for a trigger, 2 for an action, 3 for a state. */
  SelectDevice: Request & {type: 1 | 2 | 3}
  SelectDeviceTrigger: DeviceRequest & {chnId?: string | null}
  SelectDeviceStatus: DeviceRequest
  SelectDeviceAction: DeviceActionParams
  SelectEnumeration: ValueRequest
  SelectTime: ValueRequest
  SelectTabSlider: ValueRequest & ScaleParams
  SelectRange: ValueRequest & ScaleParams & {type?: string}
  SelectMuilteRange: DeviceRequest & {
    /** The status key. */
    msgType: string
    type: 'temperature' | 'humidity'
    unit: string
    range: Range
    list: Range
    rule?: SliderRule
  }
  TimingSchedule: (Request & {properties?: {cron?: string}}) | undefined
  /** `backType` "pop" returns to the previous screen instead of the editor. */
  EffectiveTime: {effectiveTime?: EffectivePeriod; backType?: 'pop'} | undefined
  AutoExecScene: Request | undefined
  AutoExecSceneAction: {sceneInfo: {id: Id; name?: string; picture?: string}; properties?: Properties}
  /** `sceneInfo` is the scene of the action being edited. */
  ManualExecScene: (Request & {sceneInfo?: {entityId?: Id}}) | undefined
  DNDMode: HomeAction
  FamilyMode: HomeAction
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
