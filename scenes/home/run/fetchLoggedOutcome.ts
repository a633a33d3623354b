import {toRecords} from '@app/runtime/parse/toRecords'
import {ExecuteStatus} from '../../core/executeStatus'
import {getSmartSceneLog, type SceneLogDay, type SceneLogEntry} from '../../core/services/logServices'
import type {RunOutcome} from './getRunOutcome'

/** Looks up a run in the log after its response was lost. Returns undefined if the log has no matching run. */
export async function fetchLoggedOutcome(
  familyId: string,
  isMatch: (run: SceneLogEntry) => boolean,
): Promise<RunOutcome | undefined> {
  const page = await getSmartSceneLog({familyId, limit: 12, logId: -1})
  const runs = toRecords<SceneLogDay>(page?.executeLogs).flatMap(({logs}) => toRecords<SceneLogEntry>(logs))
  const run = runs.find(isMatch)
  if (!run) return undefined
  // A run that is still in progress counts as a success.
  return Number(run.executeStatus) < ExecuteStatus.Failed ? 'success' : 'error'
}
