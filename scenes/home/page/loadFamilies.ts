import {reportError} from '@app/runtime/errors/reportError'
import {recordsOf} from '@app/runtime/read/recordsOf'
import {dispatch, type Family, readApp} from '../../core/appModel'
import {getUserFamily} from '../../core/services/homeServices'
import {storage} from '../../core/storage'

const KEY = 'RN_ZadudidarazUrede_FamilyList'

/** Brings the state the user's families: those kept from last time until the server has named them anew. */
export async function loadFamilies(): Promise<void> {
  try {
    const kept = readApp().familyList.length ? undefined : await storage.get<Family[]>(KEY)
    if (Array.isArray(kept)) dispatch.app.update({familyList: kept})
    const reply = await getUserFamily({defaultFamilyNameRule: true})
    if (!reply) return
    const familyList = recordsOf(reply.families).filter(({familyId}) => familyId)
    dispatch.app.update({familyList})
    await storage.save(KEY, familyList)
  } catch (failure) {
    reportError(failure)
  }
}
