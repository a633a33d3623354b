import {session} from '@app/runtime/session'
import {type CacheEntry, ONE_DAY, removeExpired, upsertEntry} from '@app/services/base/cacheList'
import {dispatch, readStore} from './appModel'
import {deviceKey, userChannelKey, userDeviceKey} from './cameraKeys'
import type {
  CachedCameraPage,
  CachedDeviceStatus,
  CachedFlag,
  CachedFreeInfo,
  CachedFreePromotion,
  CachedLanding,
  CachedPlan,
  CachedPlanPage,
  CachedResponse,
} from './models/dataCache'
import {parseDeviceStatus} from './records/parseDeviceStatus'
import type {DeviceStrategyStatus} from './records/types'
import type {Device, DeviceRef, Id} from './types'

/** Cached lists whose entries are about a camera, a plan or a user. Their keys include the user ID. */
type ListName =
  | 'deviceStrategyStore'
  | 'strategyDetailStore'
  | 'deviceStrategyListStore'
  | 'deviceMiddleStoreNew'
  | 'deviceFreeInfoStore'
  | 'freePromotionStore'
  | 'GuideFlagStore'
  | 'withdrawnStore'
  | 'applePayRenewRemindModalStore'
  | 'aiAgentSettingGuideModalStore'

const getEntries = <Entry extends CacheEntry>(name: ListName) => (readStore().dataCache[name] ?? []) as Entry[]

/** Gives access to a cached list with an entry for each camera or plan. */
function createCache<Entry extends CacheEntry, Subject>(name: ListName, getKey: (subject: Subject) => string) {
  return {
    read(subject: Subject): Entry | undefined {
      const key = getKey(subject)
      return getEntries<Entry>(name).find(entry => entry.key === key)
    },
    /** Fields that aren't passed keep their values. */
    write(subject: Subject, fields: Partial<Entry> = {}): void {
      const entries = upsertEntry(getEntries<Entry>(name), getKey(subject), fields)
      dispatch.dataCache.update({[name]: entries})
    },
  }
}

/** Gives access to a cached list with an entry for each user. */
function createUserCache<Entry extends CacheEntry>(name: ListName) {
  const cache = createCache<Entry, string>(name, userId => userId)
  return {
    read: () => cache.read(session.userId),
    write: (fields?: Partial<Entry>) => cache.write(session.userId, fields),
  }
}

/** Gives access to the cached first page of a list, one per user. Each write replaces the whole page. */
function createUserPageCache<Page>(name: 'servicePlanHubCache' | 'servicePlanHubDevicePageCache' | 'entryDeviceList') {
  const getPages = () => (readStore().dataCache[name] ?? {}) as Record<string, Page | undefined>
  return {
    read: () => getPages()[session.userId],
    write(page: Page): void {
      dispatch.dataCache.update({[name]: {...getPages(), [session.userId]: page}})
    },
  }
}

const getPlanKey = (id: Id) => `${session.userId}_${id}`
/** Unlike in `userDeviceKey`, a missing product ID and "-1" are equivalent, so that a guide isn't shown twice. */
const getGuideKey = (device: DeviceRef) => [session.userId, deviceKey(device)].join('_')

/** Cached responses about cameras, plans and users, and records of what users have been shown. */
export const caches = {
  deviceStrategyStore: createCache<CachedDeviceStatus, DeviceRef>('deviceStrategyStore', userDeviceKey),
  strategyDetailStore: createCache<CachedPlan, Id>('strategyDetailStore', getPlanKey),
  deviceStrategyListStore: createCache<CachedResponse, DeviceRef>('deviceStrategyListStore', userDeviceKey),
  deviceMiddleStoreNew: createCache<CachedLanding, DeviceRef>('deviceMiddleStoreNew', userChannelKey),
  deviceFreeInfoStore: createCache<CachedFreeInfo, DeviceRef>('deviceFreeInfoStore', userChannelKey),
  aiAgentSettingGuideModalStore: createCache<CacheEntry, DeviceRef>('aiAgentSettingGuideModalStore', getGuideKey),

  freePromotionStore: createUserCache<CachedFreePromotion>('freePromotionStore'),
  GuideFlagStore: createUserCache<CachedFlag>('GuideFlagStore'),
  withdrawnStore: createUserCache<CachedFlag>('withdrawnStore'),
  applePayRenewRemindModalStore: createUserCache<CacheEntry>('applePayRenewRemindModalStore'),

  servicePlanHubCache: createUserPageCache<CachedPlanPage>('servicePlanHubCache'),
  servicePlanHubDevicePageCache: createUserPageCache<CachedCameraPage>('servicePlanHubDevicePageCache'),
  entryDeviceList: createUserPageCache<Device[]>('entryDeviceList'),
}

/** Returns a camera's plans from the cache. Undefined if they aren't cached. */
export function getCachedStatus(device: DeviceRef): DeviceStrategyStatus | undefined {
  const response = caches.deviceStrategyStore.read(device)?.data
  return response ? parseDeviceStatus(response) : undefined
}

/** Returns the user's plans whose details were viewed, as the server sent them. */
export function getCachedPlans(): unknown[] {
  const userPrefix = getPlanKey('')
  const entries = getEntries<CachedPlan>('strategyDetailStore')
  return entries.filter(({key}) => key.startsWith(userPrefix)).map(({data}) => data)
}

const maxAgeDays: Partial<Record<ListName, number>> = {
  deviceStrategyStore: 31,
  strategyDetailStore: 31,
  deviceStrategyListStore: 31,
  deviceMiddleStoreNew: 14,
  deviceFreeInfoStore: 14,
  freePromotionStore: 14,
}

/** Removes cached responses that are too old to be shown. Records of what the user has been shown are never removed. */
export function clearExpiredCaches(): void {
  const freshLists: Partial<Record<ListName, CacheEntry[]>> = {}
  for (const [name, days] of Object.entries(maxAgeDays) as [ListName, number][]) {
    const entries = getEntries(name)
    const freshEntries = removeExpired(entries, days * ONE_DAY)
    if (freshEntries.length < entries.length) freshLists[name] = freshEntries
  }
  // Any update writes all cached data to the phone's storage, so skip it if nothing has expired.
  if (Object.keys(freshLists).length > 0) dispatch.dataCache.update(freshLists)
}
