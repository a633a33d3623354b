import {session} from '@app/runtime/session'
import {type CacheEntry, ONE_DAY, removeExpired, upsertEntry} from '@app/services/base/cacheList'
import {dispatch, readStore} from './appModel'
import {deviceKey, userChannelKey, userDeviceKey} from './cameraKeys'
import type {DataCacheState} from './models/dataCache'
import {parseDeviceStatus} from './records/parseDeviceStatus'
import type {DeviceStrategyStatus} from './records/types'
import type {DeviceRef, Id} from './types'

type Lists = {[K in keyof DataCacheState as DataCacheState[K] extends CacheEntry[] ? K : never]: DataCacheState[K]}
type EntryOf<K extends keyof Lists> = Lists[K] extends (infer E extends CacheEntry)[] ? E : never

const getCacheEntries = <K extends keyof Lists>(name: K) =>
  (readStore().dataCache[name] ?? []) as unknown as EntryOf<K>[]

/**
 * Gives access to one cached list. Each entry is about a camera, a plan or the user, and its key includes the user ID.
 */
function cache<K extends keyof Lists, Of = void>(name: K, getKey: (subject: Of) => string) {
  type Fields = Partial<Omit<EntryOf<K>, keyof CacheEntry>>
  const read = (subject: Of): EntryOf<K> | undefined => {
    const key = getKey(subject)
    return getCacheEntries(name).find(entry => entry.key === key)
  }
  return {
    read,
    /** Fields that aren't passed keep their values. */
    write(subject: Of, fields: Fields = {}): void {
      const entry = fields as Partial<EntryOf<K>>
      dispatch.dataCache.update({[name]: upsertEntry<EntryOf<K>>(getCacheEntries(name), getKey(subject), entry)})
    },
  }
}

type PageMaps = Pick<DataCacheState, 'servicePlanHubCache' | 'servicePlanHubDevicePageCache' | 'entryDeviceList'>

/** Gives access to the cached first page of a list, one per user. Each write replaces the whole page. */
function createUserPageCache<K extends keyof PageMaps>(name: K) {
  type Page = PageMaps[K][string]
  const pages = () => (readStore().dataCache[name] ?? {}) as Record<string, Page | undefined>
  return {
    read: (): Page | undefined => pages()[session.userId],
    write(_user: undefined, page: Page): void {
      dispatch.dataCache.update({[name]: {...pages(), [session.userId]: page}})
    },
  }
}

const getUserKey = () => session.userId
const getPlanKey = (id: Id) => `${session.userId}_${id}`

/** Cached responses about cameras, plans and users, and records of what users have been shown. */
export const caches = {
  deviceStrategyStore: cache('deviceStrategyStore', userDeviceKey),
  strategyDetailStore: cache('strategyDetailStore', getPlanKey),
  deviceStrategyListStore: cache('deviceStrategyListStore', userDeviceKey),
  deviceMiddleStoreNew: cache('deviceMiddleStoreNew', userChannelKey),
  deviceFreeInfoStore: cache('deviceFreeInfoStore', userChannelKey),
  freePromotionStore: cache('freePromotionStore', getUserKey),
  GuideFlagStore: cache('GuideFlagStore', getUserKey),
  withdrawnStore: cache('withdrawnStore', getUserKey),
  applePayRenewRemindModalStore: cache('applePayRenewRemindModalStore', getUserKey),
  aiAgentSettingGuideModalStore: cache('aiAgentSettingGuideModalStore', (device: DeviceRef) =>
    [session.userId, deviceKey(device)].join('_'),
  ),
  servicePlanHubCache: createUserPageCache('servicePlanHubCache'),
  servicePlanHubDevicePageCache: createUserPageCache('servicePlanHubDevicePageCache'),
  entryDeviceList: createUserPageCache('entryDeviceList'),
}

/** Returns a camera's plans from the cache. Undefined if they aren't cached. */
export function getCachedStatus(device: DeviceRef): DeviceStrategyStatus | undefined {
  const response = caches.deviceStrategyStore.read(device)?.data
  return response ? parseDeviceStatus(response) : undefined
}

/** Returns the user's plans whose details were viewed, as the server sent them. */
export const getCachedPlans = (): unknown[] =>
  getCacheEntries('strategyDetailStore').flatMap(({key, data}) => (key.startsWith(getPlanKey('')) ? [data] : []))

const days = {
  deviceStrategyStore: 31,
  strategyDetailStore: 31,
  deviceStrategyListStore: 31,
  deviceMiddleStoreNew: 14,
  deviceFreeInfoStore: 14,
  freePromotionStore: 14,
} satisfies Partial<Record<keyof Lists, number>>

/** Removes cached responses that are too old to be shown. Records of what the user has been shown are never removed. */
export function clearExpiredCaches(): void {
  const {dataCache} = readStore()
  const freshLists = Object.entries(days).map(([name, age]) => [
    name,
    removeExpired<CacheEntry>(dataCache[name as keyof typeof days] ?? [], age * ONE_DAY),
  ])
  dispatch.dataCache.update(Object.fromEntries(freshLists))
}
