import {sameId} from '@app/runtime/read/sameId'
import {getSmartSceneLog} from '../core/services/logServices'
import {PAGE, type Run, type RunDay, readDays} from './runLog'

/**
 * Fetches the current state of a run, or undefined if it no longer exists. Reads the log from the run shown before it.
 */
export async function findRun(familyId: string, days: readonly RunDay[], {id}: Run): Promise<Run | undefined> {
  const shown = days.flatMap(({data}) => data)
  const before = shown[shown.findIndex(run => sameId(run.id, id)) - 1]
  const page = await getSmartSceneLog({familyId, limit: PAGE, logId: before?.id ?? -1})
  return readDays(page?.executeLogs)
    .flatMap(({data}) => data)
    .find(run => sameId(run.id, id))
}
