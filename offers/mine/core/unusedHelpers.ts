import {toRecords} from '@app/runtime/parse/toRecords'
import {session} from '@app/runtime/session'
import {type CacheEntry, upsertEntry} from '@app/services/base/cacheList'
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

const ACTIVE_COLOR = '#13C69A'
const ENDING_COLOR = '#FF4F4F'

/** Chinese labels of the service statuses. For other languages, use `serviceStatusText`. */
export const statusMap = {
  using: '已开通',
  expired: '已过期',
  notExist: '可开通',
  soonExpire: '即将过期',
  soonExpired: '即将过期',
} as const
/** Chinese labels of the service statuses on a badge. */
export const statusMarker = {...statusMap, notExist: '未开通'} as const

export const statusMarkerBg = {
  using: ACTIVE_COLOR,
  expired: ENDING_COLOR,
  notExist: ENDING_COLOR,
  soonExpire: ENDING_COLOR,
  soonExpired: ENDING_COLOR,
} as const
export const statusColorMap = {...statusMarkerBg, notExist: '#F18D00'} as const

/** Returns the translation key for a service status. */
export function serviceStatusText(status?: string): string {
  if (status === 'expired') return 'me_support_unpair_device_application_list_expired'
  const isEnding = status === 'soonExpire' || status === 'soonExpired'
  return isEnding ? 'device_manager_cloud_storage_about_to_expire' : 'equityCompare.title.normal'
}

interface CameraIds {
  deviceId: string | number
  channelId: string | number
  productId: string | number
}

/** Builds a key for a camera from its device ID and channel ID. Without a channel, the product ID is used instead. */
export const formatKey = ({deviceId, channelId, productId}: CameraIds): string =>
  `${deviceId}_${channelId || productId}`

interface MyServiceListEntry extends CacheEntry {
  serviceList?: readonly unknown[]
  infoList?: readonly unknown[]
  rn_version?: string
  app_version?: string
}

const entries = () => toRecords<MyServiceListEntry>(readStore().dataCache.MyServiceListStore)

/** Returns the current user's entry in `MyServiceListStore`, if any. */
export const getMyServiceList = (): MyServiceListEntry | undefined => entries().find(({key}) => key === session.userId)

export function updateMyServiceList(lists: Pick<MyServiceListEntry, 'serviceList' | 'infoList'>): void {
  const versions = {rn_version: buildInfo.version, app_version: session.clientVersion}
  dispatch.dataCache.update({MyServiceListStore: upsertEntry(entries(), session.userId, {...lists, ...versions})})
}
