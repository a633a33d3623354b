import type {WeatherUse} from './weatherUse'

/** The server returns IDs as numbers or as strings, so compare them with `isSameId`. */
export type Id = number | string
export type SmartType = 'scene' | 'auto'
export type MatchType = 'ANY' | 'ALL'
export type Properties = Record<string, string | number>

/** Fields common to all device records. Unknown fields are kept and saved unchanged. */
export type DeviceRecord = {
  deviceId?: string
  productId?: string
  channelId?: string
  apId?: string
  name?: string
  icon?: string
  status?: string
  /** Link to the device's own plug-in. */
  rn?: string
  parentDevice?: {deviceId?: string; name?: string}
  supportLocalControl?: boolean
  /** Whether a camera that records keeps its position instead of turning to the chosen viewing angle. */
  notTurnPtz?: boolean
  [field: string]: unknown
}

/**
 * Display data for one property of a condition or an action. It's stored with the scene, so that rows can be shown
 * without a request.
 */
export type ExteriorItem = {
  /** Key of the property: an action's code or a trigger's message type. */
  enumeration: string
  title: string
  icon?: string
  /** Name of an image that takes precedence over `icon`. */
  iconIdentifier?: string
  /** Code of a `ShowType`. */
  showType?: number
  sortWeight?: number
  msgType?: string
  range?: [min: number, max: number]
  step?: number
  /** Factor by which stored values are larger than displayed ones. */
  multiple?: number
  unit?: string
}

type Keyed = {renderKey?: string}

export type DeviceCondition = Keyed &
  DeviceRecord & {
    entityType: 'DEVICE' | 'CONTINUOUSEVENT'
    entityId: string
    entityName: string
    /** ID of the channel that the condition applies to, or null for the whole device. */
    chnId?: string | null
    chnName?: string | null
    properties: Properties
    exterior?: ExteriorItem[]
  }
export type GeofenceCondition = Keyed & {
  entityType: 'GEOINTO' | 'GEOOUTOF'
  properties: {address?: string; latitude?: Id; longitude?: Id; [field: string]: unknown}
}
export type TimingCondition = Keyed & {entityType: 'TIMING'; properties: {cron: string}}
export type WeatherCondition = Keyed & {
  entityType: 'WEATHER'
  showTitle: string
  showContent: string
  icon: string | {uri: string}
  /** `cond` is the condition as a JSON string. */
  properties: {type: WeatherUse; cond: string}
}
export type ConditionItem = DeviceCondition | GeofenceCondition | TimingCondition | WeatherCondition

export type Delay = {minute: number; second: number}
export type ChannelProperties = {channelId: string; properties: Properties}
export type ChannelExterior = {channelId: string; channelName: string; exterior: ExteriorItem[]}
export type DeviceAction = Keyed &
  DeviceRecord & {
    entityType: 'DEVICE'
    entityId: string
    entityName: string
    delay?: Delay
    properties: Properties
    exterior?: ExteriorItem[]
    channelProperties?: ChannelProperties[]
    channelExterior?: ChannelExterior[]
  }
export type NonDeviceAction = Keyed & {
  entityType: 'USER' | 'AUTO' | 'SCENE'
  entityId: Id
  entityName?: string
  icon?: string
  delay?: Delay
  properties: Properties
}
export type ActionItem = DeviceAction | NonDeviceAction

/** Device that a condition or an action is built for. If one is being edited, its own fields are included. */
export type PickedDevice = DeviceRecord & {
  /** ID of the channel that the condition applies to, or null for the whole device. */
  chnId?: string | null
  chnName?: string | null
  exterior?: ExteriorItem[]
  channelExterior?: ChannelExterior[]
}

/**
 * Effective period as it is stored. In the international edition, a custom period (`timeType` '3') is in UTC, while a
 * whole day ('0') and the unchanged default (`type` 'add') are in local time.
 */
export type EffectivePeriod = {timeType: string; week: string; beginTime: string; endTime: string; type?: 'add'}
export type LocalPeriod = {timeType: string; days: number[]; begin: Time; end: Time}

export type SceneInfo = {
  id?: Id
  familyId?: Id
  name: string
  picture: string
  smartType: SmartType
  enable?: boolean
  showHomepage: boolean
  /** 'invalid' if a device that the scene needs has been removed, 'local' if the scene runs without the server. */
  sceneStatus?: string
  homeType: string
  matchType: MatchType
  statusMatchType: MatchType
  conditionList: ConditionItem[]
  statusConditionList: ConditionItem[]
  actionList: ActionItem[]
  precondition: {effectiveTime?: EffectivePeriod} | ''
  /** Name of the time zone that the scene was saved in. */
  areaName?: string
}

export type Range = [low: number, high: number]
/** How a reading must compare with the value or range set on a slider. */
export type SliderRule = '' | '<' | '=' | '>' | 'in'
export type StatusRule = '>' | '<' | 'in'

export type Time = [hour: number, minute: number]
export type CalendarDay = [year: number, month: number, day: number]
/**
 * Parsed cron expression of a schedule. `timeType` is 0 for once, 1 for weekly. `weekList` contains day names such as
 * "MON".
 */
export type Schedule = {timeType: 0 | 1; dateList: CalendarDay; weekList: string[]; timeList: Time}

/**
 * Trigger, state or action that a device supports, as returned by `parseCapabilities`. Missing fields have defaults,
 * such as 1 for `multiple`.
 */
export type Capability = {
  key: string
  title: string
  icon?: string
  iconIdentifier?: string
  showType: number
  sortWeight: number
  entityType: DeviceCondition['entityType']
  /** Possible values, with their titles and icons. */
  values: {enumeration: string | number; title?: string; icon?: string; iconIdentifier?: string}[]
  /** Values that are offered as separate rows. */
  rows: string[]
  range: [min: number, max: number]
  step?: number
  multiple: number
  unit: string
}

/** Armed periods of a week. Their start and end are strings of seconds since Sunday 00:00 UTC. */
export type ArmedScheduleExpression = [begin: string, end: string][]
/** `day` is 1 for Sunday. The times are minutes since midnight. */
export type ScheduleSegment = {day: number; arm: boolean; beginTime: number; endTime: number}
export type WeekPlan = ScheduleSegment[][]
