import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {isSameId} from '@app/runtime/parse/isSameId'
import {session} from '@app/runtime/session'
import {dispatch, type Family, readApp} from '../../core/appModel'
import {familyCache} from '../../core/familyCache'
import {parseRecords} from '../../core/parseRecord'
import {isHomeId} from '../../core/screenFamily'
import {getUserFamily} from '../../core/services/homeServices'

/**
 * Sequence numbers of the latest request and of the latest one answered. A response that arrives after a newer one is
 * ignored, as it would restore a home's old name.
 */
const requestNumbers = {sent: 0, answered: 0}

/**
 * Fetches the user's homes from the server into the store. If the store is empty, the cached homes fill it in the
 * meantime.
 */
export async function fetchFamilies(): Promise<void> {
  const {userId} = session
  const sequenceNumber = ++requestNumbers.sent
  try {
    if (!readApp().familyList.length) dispatch.app.update({familyList: await familyCache.get()})
    const reply = await getUserFamily({defaultFamilyNameRule: true})
    if (!reply || sequenceNumber < requestNumbers.answered || session.userId !== userId) return
    requestNumbers.answered = sequenceNumber
    const familyList = parseRecords<Family>(reply.families).filter(({familyId}) => familyId)
    const {familyId, familyName, role} = readApp()
    // If the user had no home when the plug-in opened, select the first one now.
    const first = isHomeId(familyId) ? undefined : familyList[0]
    // The current home may have been selected from the cached list, so take its latest name and the user's role from
    // the response.
    const current = first ?? familyList.find(family => isSameId(family.familyId, familyId))
    dispatch.app.update({
      familyList,
      familyId: first?.familyId ?? familyId,
      familyName: parseString(current?.name) || familyName,
      role: parseString(current?.role) || role,
    })
    await familyCache.save(familyList)
  } catch (failure) {
    reportError(failure)
  }
}
