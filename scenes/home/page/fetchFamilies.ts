import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {isSameId} from '@app/runtime/parse/isSameId'
import {session} from '@app/runtime/session'
import {type AppState, dispatch, type Family, readApp} from '../../core/appModel'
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
    const response = await getUserFamily({defaultFamilyNameRule: true})
    const isOutdated = sequenceNumber < requestNumbers.answered || session.userId !== userId
    if (!response || isOutdated) return
    requestNumbers.answered = sequenceNumber
    const familyList = parseRecords<Family>(response.families).filter(({familyId}) => familyId)
    dispatch.app.update({familyList, ...getCurrentFamily(readApp(), familyList)})
    await familyCache.save(familyList)
  } catch (failure) {
    reportError(failure)
  }
}

/**
 * Returns the current home with its latest name and the user's latest role. If the user had no home when the plug-in
 * opened, selects the first one. Returns undefined if the user has no home or has lost the current one.
 */
function getCurrentFamily({familyId, familyName, role}: AppState, families: readonly Family[]) {
  const hadHome = isHomeId(familyId)
  const current = hadHome ? families.find(family => isSameId(family.familyId, familyId)) : families[0]
  if (!current) return undefined
  return {
    // The server may send the same ID as a number, so keep the one that is in use.
    familyId: hadHome ? familyId : current.familyId,
    familyName: parseString(current.name) || familyName,
    role: parseString(current.role) || role,
  }
}
