import {reportError} from '@app/runtime/errors/reportError'
import {useLoad} from '@app/runtime/screen/useLoad'
import {session} from '@app/runtime/session'
import {type Family, readApp} from '../core/appModel'
import {familyCache} from '../core/familyCache'
import {parseRecords} from '../core/parseRecord'
import {getUserFamily} from '../core/services/homeServices'
import {storage} from '../core/storage'

const none: readonly Family[] = []

/** Homes cached by the screens that choose a shortcut's home, with a separate entry for each user. */
const userFamilyCache: typeof familyCache = {
  async get() {
    const stored = await storage.get(getUserCacheKey())
    const families = parseRecords<Family>(stored)
    if (families.length > 0) return families
    // Before the first visit, only `HomeScreen` has cached the homes.
    return familyCache.get()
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
    async load({show, shownData}) {
      if (!shownData) {
        const cachedFamilies = await cache.get().catch(reportError)
        show(cachedFamilies ?? none)
      }
      const uuid = sendsUserId ? readApp().uuid : undefined
      const response = await getUserFamily({defaultFamilyNameRule: true, uuid, familyId})
      const fetchedFamilies = parseRecords<Family>(response?.families)
      cache.save(fetchedFamilies).catch(reportError)
      return fetchedFamilies
    },
  })
  return {families, status, reload}
}
