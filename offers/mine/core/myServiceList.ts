import {recordsOf} from '@app/runtime/read/recordsOf'
import {type CacheEntry, ONE_DAY, withoutOld} from '@app/services/base/cacheList'
import {dispatch, readStore} from './appModel'

/** Removes stored service lists that haven't changed for a week. */
export function clearMyServiceList(): void {
  const kept = recordsOf<CacheEntry>(readStore().dataCache.MyServiceListStore)
  const fresh = withoutOld(kept, 7 * ONE_DAY)
  if (fresh.length < kept.length) dispatch.dataCache.update({MyServiceListStore: fresh})
}
