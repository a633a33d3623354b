/** The server gives ids as numbers or as texts: compare them with `sameId`. */
export type Id = number | string
export type SmartType = 'scene' | 'auto'
export type MatchType = 'ANY' | 'ALL'
export type Properties = Record<string, string | number>

/** What any device record carries. Unknown fields travel on and are saved as they came. */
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
  notTurnPtz?: boolean
  [field: string]: unknown
}

/** How a key of a condition or an action is shown, kept so that rows need no request. */
export type ExteriorItem = {
  /** The key: an action's code or a trigger's message type. */
  enumeration: string
  title: string
  icon?: string
  /** Name of a picture that goes before `icon`. */
  iconIdentifier?: string
  showType?: number
  sortWeight?: number
  msgType?: string
  range?: [min: number, max: number]
  step?: number
  /** Stored values are this many times the shown ones. */
  multiple?: number
  unit?: string
}

type Keyed = {renderKey?: string}

export type DeviceCondition = Keyed &
  DeviceRecord & {
    entityType: 'DEVICE' | 'CONTINUOUSEVENT'
    entityId: string
    entityName: string
    /** The channel that it belongs to; null for the whole device. */
    chnId?: string | null
    chnName?: string | null
    properties: Properties
    exterior?: ExteriorItem[]
  }
export type PlaceCondition = Keyed & {
  entityType: 'GEOINTO' | 'GEOOUTOF'
  properties: {address?: string; latitude?: Id; longitude?: Id; [field: string]: unknown}
}
export type TimingCondition = Keyed & {entityType: 'TIMING'; properties: {cron: string}}
export type WeatherCondition = Keyed & {
  entityType: 'WEATHER'
  showTitle: string
  showContent: string
  icon: string | {uri: string}
  /** `type`: 1 starts the automation, 2 only limits it. */
  properties: {type: 1 | 2; cond: string}
}
export type ConditionItem = DeviceCondition | PlaceCondition | TimingCondition | WeatherCondition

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
export type SceneAction = Keyed & {
  entityType: 'USER' | 'AUTO' | 'SCENE'
  entityId: Id
  entityName?: string
  icon?: string
  delay?: Delay
  properties: Properties
}
export type ActionItem = DeviceAction | SceneAction

/** As it is stored: outside the mainland edition a custom span ('3') in UTC, a whole day ('0') and the untouched default ('add') local. */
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
  /** 'invalid' once a device that it needs is gone. */
  sceneStatus?: string
  homeType: string
  matchType: MatchType
  statusMatchType: MatchType
  conditionList: ConditionItem[]
  statusConditionList: ConditionItem[]
  actionList: ActionItem[]
  precondition: {effectiveTime?: EffectivePeriod} | ''
  /** Name of the time zone that it was saved in. */
  areaName?: string
}

export type Range = [low: number, high: number]
/** On which side of a slider's values a reading must lie. */
export type SliderRule = '' | '<' | '=' | '>' | 'in'
export type StatusRule = '>' | '<' | 'in'

export type Time = [hour: number, minute: number]
export type CalendarDay = [year: number, month: number, day: number]
/** A schedule's cron text, read. `timeType`: 0 once, 1 weekly; `weekList` names the days as cron does. */
export type Schedule = {timeType: 0 | 1; dateList: CalendarDay; weekList: string[]; timeList: Time}

/** What a device can report, be asked or be told, cleaned: numbers are numbers and `multiple` is at least 1. */
export type Capability = {
  key: string
  title: string
  icon?: string
  iconIdentifier?: string
  showType: number
  sortWeight: number
  entityType: DeviceCondition['entityType']
  /** The values that have a display of their own. */
  values: {enumeration: string | number; title?: string; icon?: string; iconIdentifier?: string}[]
  /** The values that are offered as rows. */
  rows: string[]
  range: [min: number, max: number]
  step?: number
  multiple: number
  unit: string
}

/** Begin and end in seconds from Sunday 00:00 UTC, as texts. */
export type ArmedScheduleExpression = [begin: string, end: string][]
/** `day`: 1 is Sunday. */
export type ScheduleSegment = {day: number; arm: boolean; beginTime: number; endTime: number}
export type WeekPlan = ScheduleSegment[][]
