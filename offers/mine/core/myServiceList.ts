import {toRecords} from '@app/runtime/parse/toRecords'
import {type CacheEntry, ONE_DAY, removeExpired} from '@app/services/base/cacheList'
import {dispatch, readStore} from './appModel'

/** Removes stored service lists that haven't changed for a week. */
export function clearMyServiceList(): void {
  const stored = toRecords<CacheEntry>(readStore().dataCache.MyServiceListStore)
  const fresh = removeExpired(stored, 7 * ONE_DAY)
  if (fresh.length < stored.length) dispatch.dataCache.update({MyServiceListStore: fresh})
}
