import {isSameId} from '@app/runtime/parse/isSameId'
import {getSmartSceneLog} from '../core/services/logServices'
import {PAGE_SIZE, parseLogDays, type Run, type RunDay} from './runLog'

/**
 * Refetches a run, or returns undefined if it no longer exists. Requests only the log page after the run that is listed
 * before it.
 */
export async function fetchRun(familyId: string, days: readonly RunDay[], {id}: Run): Promise<Run | undefined> {
  const shown = days.flatMap(({data}) => data)
  const before = shown[shown.findIndex(run => isSameId(run.id, id)) - 1]
  const page = await getSmartSceneLog({familyId, limit: PAGE_SIZE, logId: before?.id ?? -1})
  return parseLogDays(page?.executeLogs)
    .flatMap(({data}) => data)
    .find(run => isSameId(run.id, id))
}
