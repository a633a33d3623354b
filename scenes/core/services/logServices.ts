import type {ExteriorItem, Id, Properties} from '../types'
import {method, timedOptions} from './method'

/** Code of an `ExecuteStatus`. */
type StatusCode = number | string

export type SceneLogCommand = {
  actionName?: string
  icon?: string
  channelId?: string
  channelName?: string
  properties?: Properties
  status: StatusCode
  /** Identifies the recording that the command made. */
  token?: string
}
export type SceneLogAction = {
  entityType: string
  entityId?: Id
  productId?: string
  channelId?: string
  name?: string
  icon?: string
  properties?: Properties
  exterior?: ExteriorItem[]
  delayTime?: string
  cmdProperties?: SceneLogCommand[]
}
export type SceneLogEntry = {
  id: Id
  sceneName: string
  executeTime: number
  executeStatus: StatusCode
  /** "local" if the scene ran without the server. */
  executePlatform?: string
  executeDetails?: SceneLogAction[]
}
/** `executeTimeDay` is a date such as "2026-03-09". */
export type SceneLogDay = {executeTimeDay: string; logs: SceneLogEntry[]}

/** `logId` is the ID of the oldest run fetched so far, or -1 for the first page. */
export const getSmartSceneLog = method<
  {familyId: string; limit: number; logId: Id},
  {hasMore?: boolean; executeLogs?: SceneLogDay[]}
>('iot.smart.GetSmartSceneLog', timedOptions)
export const StopSmartScene = method<{logId: Id}, unknown>('iot.smart.StopSmartScene')
/** Deletes the given runs, or all runs if `logIds` is empty. */
export const SmartSceneLogDelete = method<{familyId: string; logIds: Id[]}, unknown>('iot.smart.SmartSceneLogDelete')

export const GetRecordByToken = method<object, unknown>('iot.smart.GetRecordByToken', {supportBigints: true})
export const GetRecordListByToken = method<
  {familyId: string; productId: string; deviceId: string; channelId: string; alarmId: string},
  {
    multiView?: unknown
    /** "1" if the recordings are in cloud storage. */
    videoType?: string
    cloudRecords?: unknown[]
    localRecords?: unknown[]
  }
>('iot.smart.GetRecordListByToken', {...timedOptions, supportBigints: true})
