import {serverNow} from '@app/runtime/request/requestTime'
import {getYearAndMonthAndDay} from '@app/runtime/utils/dates'
import type {NavigationTarget} from '../../core/navigation'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import type {DeviceRef} from '../../core/types'

/** Returns a target in another plug-in. `mk`: key of its module. `mn`: name of the component to open. */
const getPluginTarget = (mk: string, mn: string, fields: object): NavigationTarget => ({
  host: 'common/startModule',
  params: {mk, mn, ...fields},
})

/** Returns a target in the AI insight plug-in. */
export const getAiInsightTarget = (routeName: string, fields: object): NavigationTarget =>
  getPluginTarget('ai-insight', 'AIInsightIndex', {ext: {routeName, ...fields}})

export const getAgentTarget = ({deviceId, productId, channelId}: DeviceRef): NavigationTarget =>
  getPluginTarget('AISmartScene', 'AISmartSceneIndex', {
    statusBarStyle: '0',
    ext: JSON.stringify({enter_from: 'vas', pid: productId ?? '', did: deviceId, cid: channelId ?? ''}),
  })

export const getInspectionTarget = (device: DeviceRef): NavigationTarget =>
  getPluginTarget('inspection-cn', 'InspectionIndex', {ext: {...device, routeName: 'vipStrategyInspectionHome'}})

export function getSharingTarget(device: DeviceRef, enter_from: string): NavigationTarget {
  const ext = JSON.stringify({...pickDeviceRef(device), enter_from})
  return getPluginTarget('deviceShare', 'ShareList', {ext, extendParam: ext})
}

/** Returns the target for a camera's recordings. `queryType`: "2" for the cloud, "0" for the memory card. */
export const getRecordingsTarget = (device: DeviceRef, queryType: '0' | '2'): NavigationTarget => ({
  host: 'media/videoList',
  params: {queryType, querySubType: '0', ...device},
})

/** Returns the target for the alert filter: the host's video page, or the camera's settings unless the filter is on. */
export function getAlertFilterTarget(device: DeviceRef, filterStatus?: string): NavigationTarget {
  if (filterStatus !== 'on') return {route: 'vipStrategySetting', params: {...device}}
  const params = {url: '/video/horizonalVideoVC', param: {...device, playType: 2}}
  return {host: 'common/openNativeContainer', params}
}

interface DailySummaryFlags {
  /** Whether the camera has an agent with its own report. */
  opensAgentReport: boolean
  /** Whether the camera's plan includes the quick look. */
  dailyQuickLook: boolean
  /** Whether the host app has the quick look. */
  supportsQuickLook: boolean
  /** Whether the host app accepts dates with dashes. */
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
