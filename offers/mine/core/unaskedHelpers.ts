import {recordsOf} from '@app/runtime/read/recordsOf'
import {session} from '@app/runtime/session'
import {type CacheEntry, putEntry} from '@app/services/base/cacheList'
import type {Camera} from '../../shared/camera'
import {dispatch, readStore} from './appModel'
import {buildInfo} from './buildInfo'

// Helpers that My services doesn't use yet.

/** Numeric code of each service status. */
export const strategyStatusMap = {
  notExist: 0,
  using: 1,
  soonExpire: 2,
  expired: 3,
  exhaust: 4,
  insufficient: 5,
  sufficient: 6,
  expiring: 7,
} as const

/** Numeric code of each kind of service. */
export const chargeTypeMap = {
  cloudStorageStrategy: 0,
  realtimeWindowStrategy: 1,
  phoneAlaramStrategy: 2,
  deviceShareStrategy: 3,
  apShareStrategy: 4,
  timePhotoStrategy: 5,
  timeAlbum: 6,
  humanAlarmStrategy: 7,
  strangerAlarmStrategy: 8,
  cloudSpaceStrategy: 9,
  networkCardStrategy: 10,
  dutyStrategy: 11,
  inspectionStrategy: 12,
} as const

const USED = '#13C69A'
const ENDS = '#FF4F4F'

/** Chinese labels of the service statuses. `serviceStatusText` supports every language. */
export const statusMap = {
  using: '已开通',
  expired: '已过期',
  notExist: '可开通',
  soonExpire: '即将过期',
  soonExpired: '即将过期',
} as const
/** Chinese labels of the service statuses on a badge. */
export const statusMarker = {...statusMap, notExist: '未开通'} as const

export const statusMarkerBg = {using: USED, expired: ENDS, notExist: ENDS, soonExpire: ENDS, soonExpired: ENDS} as const
export const statusColorMap = {...statusMarkerBg, notExist: '#F18D00'} as const

/** Returns the translation key for a service status. */
export function serviceStatusText(status?: string): string {
  if (status === 'expired') return 'me_support_unpair_device_application_list_expired'
  const isEnding = status === 'soonExpire' || status === 'soonExpired'
  return isEnding ? 'device_manager_cloud_storage_about_to_expire' : 'equityCompare.title.normal'
}

/** Returns a key for a camera: its device ID with its channel ID, or with its product ID if there is no channel. */
export const formatKey = ({deviceId, channelId, productId}: {[Id in keyof Camera]: string | number}): string =>
  `${deviceId}_${channelId || productId}`

interface MyServiceListEntry extends CacheEntry {
  serviceList?: readonly unknown[]
  infoList?: readonly unknown[]
  rn_version?: string
  app_version?: string
}

const entries = () => recordsOf<MyServiceListEntry>(readStore().dataCache.MyServiceListStore)

/** Returns the lists stored for the current user in addition to the last services shown. */
export const getMyServiceList = (): MyServiceListEntry | undefined => entries().find(({key}) => key === session.userId)

export function updateMyServiceList(lists: Pick<MyServiceListEntry, 'serviceList' | 'infoList'>): void {
  const versions = {rn_version: buildInfo.version, app_version: session.clientVersion}
  dispatch.dataCache.update({MyServiceListStore: putEntry(entries(), session.userId, {...lists, ...versions})})
}
