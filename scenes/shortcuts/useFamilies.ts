import {reportError} from '@app/runtime/errors/reportError'
import {useLoad} from '@app/runtime/screen/useLoad'
import {session} from '@app/runtime/session'
import {type Family, readApp} from '../core/appModel'
import {familyCache} from '../core/familyCache'
import {parseRecords} from '../core/parseRecord'
import {getUserFamily} from '../core/services/homeServices'
import {storage} from '../core/storage'

const none: readonly Family[] = []

/** Cached homes, with a separate entry for each user. Falls back to the cache that `HomeScreen` uses. */
const userFamilyCache: typeof familyCache = {
  async get() {
    const own = parseRecords<Family>(await storage.get(getUserCacheKey()))
    return own.length > 0 ? own : familyCache.get()
  },
  save: families => storage.save(getUserCacheKey(), families),
}
const getUserCacheKey = () => `RN_REZodozodarori_Data_${session.username}_FamilyList`

interface FamiliesOptions {
  cache?: typeof familyCache
  /** ID of the current home, sent with the request. */
  familyId?: string
  /** Whether to send the user's ID with the request. */
  sendsUserId?: boolean
}

/** Returns the user's homes, first from the cache and then from the server. */
export function useFamilies({cache = userFamilyCache, familyId, sendsUserId = false}: FamiliesOptions = {}) {
  const {
    data: families = none,
    status,
    reload,
  } = useLoad<readonly Family[]>({
    async load(show, shown) {
      if (!shown) show((await cache.get().catch(reportError)) ?? none)
      const reply = await getUserFamily({
        defaultFamilyNameRule: true,
        ...(sendsUserId && {uuid: readApp().uuid}),
        ...(familyId !== undefined && {familyId}),
      })
      const families = parseRecords(reply?.families)
      cache.save(families).catch(reportError)
      return families
    },
  })
  return {families, status, reload}
}
