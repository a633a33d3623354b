import {serverNow} from '@app/runtime/request/requestTime'
import {getYearAndMonthAndDay} from '@app/runtime/utils/dates'
import type {Target} from '../../core/go'
import type {DeviceRef} from '../../core/types'

const module = (mk: string, mn: string, fields: object): Target => ({
  host: 'common/startModule',
  params: {mk, mn, ...fields},
})

/** Returns a target in the AI insight plug-in. */
export const aiInsightTarget = (routeName: string, fields: object): Target =>
  module('ai-insight', 'AIInsightIndex', {ext: {routeName, ...fields}})

export const agentTarget = ({deviceId, productId, channelId}: DeviceRef): Target =>
  module('AISmartScene', 'AISmartSceneIndex', {
    statusBarStyle: '0',
    ext: JSON.stringify({enter_from: 'vas', pid: productId ?? '', did: deviceId, cid: channelId ?? ''}),
  })

export const inspectionTarget = (device: DeviceRef): Target =>
  module('inspection-cn', 'InspectionIndex', {ext: {...device, routeName: 'vipStrategyInspectionHome'}})

export function sharingTarget({deviceId, channelId, productId}: DeviceRef, enter_from: string): Target {
  const ext = JSON.stringify({deviceId, channelId, productId, enter_from})
  return module('deviceShare', 'ShareList', {ext, extendParam: ext})
}

/** `queryType`: "2" for cloud recordings, "0" for recordings on the camera's memory card. */
export const recordingsTarget = (device: DeviceRef, queryType: '0' | '2'): Target => ({
  host: 'media/videoList',
  params: {queryType, querySubType: '0', ...device},
})

export const filterTarget = (device: DeviceRef, filter?: string): Target =>
  filter === 'on'
    ? {
        host: 'common/openNativeContainer',
        params: {url: '/video/horizonalVideoVC', param: {...device, playType: 2}},
      }
    : {route: 'vipStrategySetting', params: {...device}}

interface DayFlags {
  /** Whether the camera has an agent with its own report. */
  opensAgentReport: boolean
  dailyQuickLook: boolean
  /** Whether the host app has the quick look, and whether it takes dates with dashes. */
  supportsQuickLook: boolean
  supportsNewDates: boolean
}

/** Returns what opens after a tap on the image of the day. */
export function dayTarget(device: DeviceRef, flags: DayFlags, now = serverNow()): Target {
  const queryDateString = getYearAndMonthAndDay(now)
  if (flags.opensAgentReport)
    return {
      host: 'message/toSecurityReport',
      params: {...device, enterFrom: 'vipStrategyDeviceManage', queryDateString},
    }
  if (flags.dailyQuickLook && flags.supportsQuickLook)
    return {host: 'message/toAiDailyQuickLook', params: {...device, queryDateString}}
  const date = flags.supportsNewDates ? queryDateString : queryDateString.replaceAll('-', '')
  return {host: 'message/toDailyEvent', params: {...device, queryDateString: date}}
}
