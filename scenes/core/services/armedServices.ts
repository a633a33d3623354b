import type {ArmedScheduleExpression, DeviceRecord, Id} from '../types'
import {method, type PageCursor, type PageInfo, timedOptions} from './method'
import type {RunReply} from './sceneServices'

type FamilyParams = {familyId: string}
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
export const getArmedCfg = method<FamilyParams, ArmedGroup>('iot.smart.GetArmedGroup', timedOptions)
export const QueryArmedExecuteStatus = method<FamilyParams, ArmedExecuteStatus>('iot.smart.QueryArmedExecuteStatus')
export const runArmed = method<FamilyParams & {sceneId: Id; sceneType: 'armed'}, RunReply>(
  'iot.smart.TriggerScene',
  timedOptions,
)

type SelectedDevices = {icon: string; devices: unknown[]}
export const createArmed = method<FamilyParams & {armed: SelectedDevices; disarmed: SelectedDevices}, unknown>(
  'iot.smart.CreateArmed',
)
export const getArmed = method<
  FamilyParams & {sceneId: Id},
  {armedType?: 'armed' | 'disarmed'; name?: string; showHomepage?: boolean}
>('iot.smart.GetArmed')
export const setArmed = method<
  FamilyParams & {sceneId: Id; showHomepage: boolean; selectedDevices: unknown[]},
  unknown
>('iot.smart.UpdateArmed')
/**
 * Fetches a page of the devices that the home mode can arm. `position` is empty for the first page, and `sceneId` is
 * only sent when an existing mode is edited.
 */
export const getArmedDeviceList = method<
  FamilyParams & {position: string; limit: number; sceneId?: Id},
  {position?: string; hasMore?: boolean; devices?: DeviceRecord[]}
>('iot.smart.GetArmedDeviceList')

export const getArmedDeviceStatusListPage = method<FamilyParams & PageCursor, PageInfo & {devices?: DeviceRecord[]}>(
  'iot.smart.PageGetArmedDeviceStatusList',
)
export const toggleArmedDeviceState = method<
  FamilyParams & {productId: string; deviceId: string; targetState: 'armed' | 'disarmed'},
  unknown
>('iot.smart.ToggleArmedDeviceState')

type ScheduleParams = FamilyParams & {scheduleId: Id}
export const createArmedSchedule = method<FamilyParams, {scheduleId?: Id}>('iot.smart.CreateArmedSchedule')
/** The response contains `expression` as a JSON string, while `setArmedSchedule` takes the array itself. */
export const getArmedSchedule = method<ScheduleParams, {expression?: string}>('iot.smart.GetArmedSchedule')
export const setArmedSchedule = method<ScheduleParams & {expression: ArmedScheduleExpression}, unknown>(
  'iot.smart.UpdateArmedSchedule',
)
export const switchArmedSchedule = method<ScheduleParams & {enable: boolean}, unknown>('iot.smart.SwitchArmedSchedule')
