import {session} from '@app/runtime/session'
import {type CacheEntry, ONE_DAY, putEntry, withoutOld} from '@app/services/base/cacheList'
import {dispatch, readStore} from './appModel'
import {deviceKey} from './devices'
import type {DataCacheState} from './models/dataCache'
import type {DeviceRef, Id} from './types'

type Lists = {[K in keyof DataCacheState as DataCacheState[K] extends CacheEntry[] ? K : never]: DataCacheState[K]}
type EntryOf<K extends keyof Lists> = Lists[K] extends (infer E extends CacheEntry)[] ? E : never

const listOf = <K extends keyof Lists>(name: K) => (readStore().dataCache[name] ?? []) as unknown as EntryOf<K>[]

/**
 * Gives access to one cached list. `of` is what an entry is about, such as a camera or a plan; without it, that's the
 * user. Every key includes the user ID.
 */
function cache<K extends keyof Lists, Of = void>(name: K, keyOf: (of: Of) => string) {
  type Fields = Partial<Omit<EntryOf<K>, keyof CacheEntry>>
  const read = (of: Of): EntryOf<K> | undefined => {
    const key = keyOf(of)
    return listOf(name).find(entry => entry.key === key)
  }
  return {
    read,
    /** Fields that aren't passed keep their values. */
    write(of: Of, fields: Fields = {}): void {
      const entry = fields as Partial<EntryOf<K>>
      dispatch.dataCache.update({[name]: putEntry<EntryOf<K>>(listOf(name), keyOf(of), entry)})
    },
  }
}

type Maps = Pick<DataCacheState, 'servicePlanHubCache' | 'servicePlanHubDevicePageCache' | 'entryDeviceList'>

/** Gives access to a cached first page per user. Each write replaces the whole page. */
function byUser<K extends keyof Maps>(name: K) {
  type Page = Maps[K][string]
  const pages = () => (readStore().dataCache[name] ?? {}) as Record<string, Page | undefined>
  return {
    read: (): Page | undefined => pages()[session.userId],
    write(_user: undefined, page: Page): void {
      dispatch.dataCache.update({[name]: {...pages(), [session.userId]: page}})
    },
  }
}

const ofUser = () => session.userId
const ofPlan = (id: Id) => `${session.userId}_${id}`
const asSent = ({deviceId, channelId, productId}: DeviceRef) =>
  [deviceId, channelId, productId, session.userId].join('_')
/** A missing channel and channel -1 count as channel 0. Unlike in `deviceKey`, a product ID of "-1" is kept. */
const byChannel = ({deviceId, channelId, productId}: DeviceRef) =>
  [deviceId, !channelId || Number(channelId) === -1 ? 0 : channelId, productId, session.userId].join('_')

/** Cached responses about cameras, plans and users, and records of what users have been shown. */
export const caches = {
  deviceStrategyStore: cache('deviceStrategyStore', asSent),
  strategyDetailStore: cache('strategyDetailStore', ofPlan),
  deviceStrategyListStore: cache('deviceStrategyListStore', asSent),
  deviceMiddleStoreNew: cache('deviceMiddleStoreNew', byChannel),
  deviceFreeInfoStore: cache('deviceFreeInfoStore', byChannel),
  freePromotionStore: cache('freePromotionStore', ofUser),
  GuideFlagStore: cache('GuideFlagStore', ofUser),
  withdrawnStore: cache('withdrawnStore', ofUser),
  applePayRenewRemindModalStore: cache('applePayRenewRemindModalStore', ofUser),
  aiAgentSettingGuideModalStore: cache('aiAgentSettingGuideModalStore', (device: DeviceRef) =>
    [session.userId, deviceKey(device)].join('_'),
  ),
  servicePlanHubCache: byUser('servicePlanHubCache'),
  servicePlanHubDevicePageCache: byUser('servicePlanHubDevicePageCache'),
  entryDeviceList: byUser('entryDeviceList'),
}

/** Returns the user's plans whose details were viewed, as the server sent them. */
export const keptPlans = (): unknown[] =>
  listOf('strategyDetailStore').flatMap(({key, data}) => (key.startsWith(ofPlan('')) ? [data] : []))

const days = {
  deviceStrategyStore: 31,
  strategyDetailStore: 31,
  deviceStrategyListStore: 31,
  deviceMiddleStoreNew: 14,
  deviceFreeInfoStore: 14,
  freePromotionStore: 14,
} satisfies Partial<Record<keyof Lists, number>>

/** Removes cached responses that are too old to be shown. Records of what the user has been shown are never removed. */
export function sweepCaches(): void {
  const {dataCache} = readStore()
  const kept = Object.entries(days).map(([name, age]) => [
    name,
    withoutOld<CacheEntry>(dataCache[name as keyof typeof days] ?? [], age * ONE_DAY),
  ])
  dispatch.dataCache.update(Object.fromEntries(kept))
}
