import {reportError} from '@app/runtime/errors/reportError'
import {useLoad} from '@app/runtime/screen/useLoad'
import {session} from '@app/runtime/session'
import {type Family, readApp} from '../core/appModel'
import {keptFamilies} from '../core/keptFamilies'
import {readRows} from '../core/readRow'
import {getUserFamily} from '../core/services/homeServices'
import {storage} from '../core/storage'

const none: readonly Family[] = []

/** Cache of the user's homes, with an entry per user. Falls back to the cache shared with `HomeScreen`. */
const ofUser: typeof keptFamilies = {
  async get() {
    const own = readRows<Family>(await storage.get(keyOfUser()))
    return own.length > 0 ? own : keptFamilies.get()
  },
  save: families => storage.save(keyOfUser(), families),
}
const keyOfUser = () => `RN_REZodozodarori_Data_${session.username}_FamilyList`

interface FamiliesOptions {
  kept?: typeof keptFamilies
  /** ID of the current home, sent with the request. */
  familyId?: string
  /** Whether to send the user's ID with the request. */
  asUser?: boolean
}

/** Returns the user's homes, first from the cache and then from the server. */
export function useFamilies({kept = ofUser, familyId, asUser = false}: FamiliesOptions = {}) {
  const {
    data: families = none,
    status,
    reload,
  } = useLoad<readonly Family[]>({
    async load(show, shown) {
      if (!shown) show((await kept.get().catch(reportError)) ?? none)
      const reply = await getUserFamily({
        defaultFamilyNameRule: true,
        ...(asUser && {uuid: readApp().uuid}),
        ...(familyId !== undefined && {familyId}),
      })
      const families = readRows(reply?.families)
      kept.save(families).catch(reportError)
      return families
    },
  })
  return {families, status, reload}
}
