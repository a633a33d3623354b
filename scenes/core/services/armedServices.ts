import type {ArmedScheduleExpression, DeviceRecord, Id} from '../types'
import {method, type PageCursor, type PageEnd, timed} from './method'
import type {RunReply} from './sceneServices'

type OfFamily = {familyId: string}
type ArmScene = {sceneId?: Id; name?: string}

export type ArmedGroup = {
  armed?: ArmScene
  disarmed?: ArmScene
  schedule?: {scheduleId?: Id; enable?: boolean}
  existSelectedDevice?: boolean
}
export type ArmedExecuteStatus = {
  executeTime?: number
  triggerType?: 'manual' | 'auto'
  executeStatus?: 'armed' | 'disarmed'
}

/** Fetches the home's two scenes for arming and disarming its devices, and their weekly schedule. */
export const getArmedCfg = method<OfFamily, ArmedGroup>('iot.smart.GetArmedGroup', timed)
export const QueryArmedExecuteStatus = method<OfFamily, ArmedExecuteStatus>('iot.smart.QueryArmedExecuteStatus')
export const runArmed = method<OfFamily & {sceneId: Id; sceneType: 'armed'}, RunReply>('iot.smart.TriggerScene', timed)

type ChosenDevices = {icon: string; devices: unknown[]}
export const createArmed = method<OfFamily & {armed: ChosenDevices; disarmed: ChosenDevices}, unknown>(
  'iot.smart.CreateArmed',
)
export const getArmed = method<
  OfFamily & {sceneId: Id},
  {armedType?: 'armed' | 'disarmed'; name?: string; showHomepage?: boolean}
>('iot.smart.GetArmed')
export const setArmed = method<OfFamily & {sceneId: Id; showHomepage: boolean; selectedDevices: unknown[]}, unknown>(
  'iot.smart.UpdateArmed',
)
/** Paged by `position`, which is empty for the first page. `sceneId` is only sent when an existing mode is edited. */
export const getArmedDeviceList = method<
  OfFamily & {position: string; limit: number; sceneId?: Id},
  {position?: string; hasMore?: boolean; devices?: DeviceRecord[]}
>('iot.smart.GetArmedDeviceList')

export const getArmedDeviceStatusListPage = method<OfFamily & PageCursor, PageEnd & {devices?: DeviceRecord[]}>(
  'iot.smart.PageGetArmedDeviceStatusList',
)
export const toggleArmedDeviceState = method<
  OfFamily & {productId: string; deviceId: string; targetState: 'armed' | 'disarmed'},
  unknown
>('iot.smart.ToggleArmedDeviceState')

type OfSchedule = OfFamily & {scheduleId: Id}
export const createArmedSchedule = method<OfFamily, {scheduleId?: Id}>('iot.smart.CreateArmedSchedule')
/** Returns `expression` as a JSON string of the array that `setArmedSchedule` takes. */
export const getArmedSchedule = method<OfSchedule, {expression?: string}>('iot.smart.GetArmedSchedule')
export const setArmedSchedule = method<OfSchedule & {expression: ArmedScheduleExpression}, unknown>(
  'iot.smart.UpdateArmedSchedule',
)
export const switchArmedSchedule = method<OfSchedule & {enable: boolean}, unknown>('iot.smart.SwitchArmedSchedule')
