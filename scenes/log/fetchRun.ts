import {isSameId} from '@app/runtime/parse/isSameId'
import {getSmartSceneLog} from '../core/services/logServices'
import {FIRST_PAGE, PAGE_SIZE, parseLogDays, type Run, type RunDay} from './runLog'

/**
 * Refetches a run, or returns undefined if it no longer exists. Requests only the log page after the run that is listed
 * before it.
 */
export async function fetchRun(familyId: string, days: readonly RunDay[], {id}: Run): Promise<Run | undefined> {
  const shownRuns = days.flatMap(({data}) => data)
  const index = shownRuns.findIndex(run => isSameId(run.id, id))
  // The newest run has none before it and is on the first page.
  const previousRun = shownRuns[index - 1]
  const page = await getSmartSceneLog({familyId, limit: PAGE_SIZE, logId: previousRun?.id ?? FIRST_PAGE})
  return parseLogDays(page?.executeLogs)
    .flatMap(({data}) => data)
    .find(run => isSameId(run.id, id))
}
