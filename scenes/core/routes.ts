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

/** What screens that make a condition or an action are told: the scene that it is for, and who wants the answer. */
export interface Request {
  id?: Id | undefined
  smartType?: SmartType | undefined
  from?: string | undefined
}

/** For conditions of one device. */
export interface DeviceRequest extends Request {
  /** The device, and which of its channels the condition is about. */
  deviceInfo: DeviceRecord
  /** Of the condition that is changed. */
  properties?: Properties
}

/** For screens that complete a trigger with its value. */
export interface ValueRequest extends DeviceRequest {
  /** The trigger's key. */
  msgType: string
  showType?: number
  entityType?: DeviceCondition['entityType']
  chnId?: string | null
}

export interface ScaleParams {
  /** The ends of the scale, and the part of it that is chosen. */
  range?: Range
  list: Range
  unit?: string
  step?: number
  multiple?: number
  rule?: SliderRule
}

export interface DeviceActionParams extends DeviceRequest {
  channelProperties?: ChannelProperties[]
  /** Only for an action that is changed. */
  sceneId?: Id
  isAgentInnerRN?: boolean
}

/** `properties`: of the action that is changed. */
type HomeAction = (Request & {properties?: Properties}) | undefined
type OfTemplate = {recommendSceneType?: Id; familyId?: string} | undefined
type Edited =
  {selectedSceneInfo?: unknown; showHomepage?: boolean; familyId?: string; smartType?: SmartType} | undefined

export interface WeatherParams {
  /** 1: it starts an automation, 2: it only limits it. */
  type?: 1 | 2
  from?: string
  smartType?: 1 | 2 | 3 | 4 | 5
  /** The condition that is changed; without it a new one is made. */
  cond?: string
}

/** What the family calls its two modes. */
export interface ModeNames {
  armName?: string | undefined
  disarmName?: string | undefined
}

export interface ActionConfigParams {
  familyId?: string
  /** "create" sets the home mode up; else one of its two scenes is changed. */
  createType?: string
  sceneId?: Id
  sceneName?: string
}

/** `shortcutName`: the title under which the shortcut is added. */
interface ShortcutParams {
  shortcutType: 'disturb' | 'palyAll' | 'openDevice'
  shortcutName: string
}

/** Every screen with its parameters. What a container is opened with stands in the store. */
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
  /** `noticeRefresh`: the schedule is new, so the lists hear of it in the end. */
  ScheduleConfig: (ModeNames & {familyId?: string; scheduleId?: Id | undefined; noticeRefresh?: boolean}) | undefined
  /**
   * `rangeInfo`: the segment that was tapped. Without `planList` the week is planned anew; `utcOffset` is the time zone in which
   * it was read.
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
  /** `backType` "pop": the opener is not the editor. */
  EffectiveTime: {effectiveTime?: EffectivePeriod; backType?: 'pop'} | undefined
  AutoExecScene: Request | undefined
  AutoExecSceneAction: {sceneInfo: {id: Id; name?: string; picture?: string}; properties?: Properties}
  /** `sceneInfo`: of the action that is changed. */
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
