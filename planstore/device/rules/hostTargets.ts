import {serverNow} from '@app/runtime/request/requestTime'
import {getYearAndMonthAndDay} from '@app/runtime/utils/dates'
import type {NavigationTarget} from '../../core/navigation'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import type {DeviceRef} from '../../core/types'

const module = (mk: string, mn: string, fields: object): NavigationTarget => ({
  host: 'common/startModule',
  params: {mk, mn, ...fields},
})

/** Returns a target in the AI insight plug-in. */
export const getAiInsightTarget = (routeName: string, fields: object): NavigationTarget =>
  module('ai-insight', 'AIInsightIndex', {ext: {routeName, ...fields}})

export const getAgentTarget = ({deviceId, productId, channelId}: DeviceRef): NavigationTarget =>
  module('AISmartScene', 'AISmartSceneIndex', {
    statusBarStyle: '0',
    ext: JSON.stringify({enter_from: 'vas', pid: productId ?? '', did: deviceId, cid: channelId ?? ''}),
  })

export const getInspectionTarget = (device: DeviceRef): NavigationTarget =>
  module('inspection-cn', 'InspectionIndex', {ext: {...device, routeName: 'vipStrategyInspectionHome'}})

export function getSharingTarget(device: DeviceRef, enter_from: string): NavigationTarget {
  const ext = JSON.stringify({...pickDeviceRef(device), enter_from})
  return module('deviceShare', 'ShareList', {ext, extendParam: ext})
}

/** Returns the target for a camera's recordings. `queryType`: "2" for the cloud, "0" for the memory card. */
export const getRecordingsTarget = (device: DeviceRef, queryType: '0' | '2'): NavigationTarget => ({
  host: 'media/videoList',
  params: {queryType, querySubType: '0', ...device},
})

export const getAlertFilterTarget = (device: DeviceRef, filterStatus?: string): NavigationTarget =>
  filterStatus === 'on'
    ? {
        host: 'common/openNativeContainer',
        params: {url: '/video/horizonalVideoVC', param: {...device, playType: 2}},
      }
    : {route: 'vipStrategySetting', params: {...device}}

interface DailySummaryFlags {
  /** Whether the camera has an agent with its own report. */
  opensAgentReport: boolean
  dailyQuickLook: boolean
  /**
   * `supportsQuickLook`: whether the host app has the quick look. `supportsNewDates`: whether it accepts dates with
   * dashes.
   */
  supportsQuickLook: boolean
  supportsNewDates: boolean
}

/** Returns the navigation target of the image of the day. */
export function getDailySummaryTarget(
  device: DeviceRef,
  flags: DailySummaryFlags,
  now = serverNow(),
): NavigationTarget {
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
