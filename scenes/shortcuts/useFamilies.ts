import {reportError} from '@app/runtime/errors/reportError'
import {recordsOf} from '@app/runtime/read/recordsOf'
import {useLoad} from '@app/runtime/screen/useLoad'
import {session} from '@app/runtime/session'
import {type Family, readApp} from '../core/appModel'
import {getUserFamily} from '../core/services/homeServices'
import {storage} from '../core/storage'

const none: readonly Family[] = []
const keyOfUser = () => `RN_REZodozodarori_Data_${session.username}_FamilyList`

interface FamiliesOptions {
  /** Where the phone keeps them. */
  key?: string
  /** The family that the page is about. */
  familyId?: string
  /** Asks with the user's own id. */
  asUser?: boolean
}

/** The user's families: as the phone kept them, then as the server names them. */
export function useFamilies({key = keyOfUser(), familyId, asUser = false}: FamiliesOptions = {}) {
  const {
    data: families = none,
    status,
    reload,
  } = useLoad<readonly Family[]>({
    async load(show, shown) {
      if (!shown) show(recordsOf<Family>(await storage.get(key)))
      const reply = await getUserFamily({
        defaultFamilyNameRule: true,
        ...(asUser && {uuid: readApp().uuid}),
        ...(familyId !== undefined && {familyId}),
      })
      const families = recordsOf(reply?.families)
      storage.save(key, families).catch(reportError)
      return families
    },
  })
  return {families, status, reload}
}
