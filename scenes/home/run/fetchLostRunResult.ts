import {toRecords} from '@app/runtime/parse/toRecords'
import {getSmartSceneLog, type SceneLogDay, type SceneLogEntry} from '../../core/services/logServices'
import type {RunReply} from '../../core/services/sceneServices'

/**
 * Looks up a run in the log after its response was lost. Returns its result, or undefined if the log has no matching
 * run.
 */
export async function fetchLostRunResult(
  familyId: string,
  isMatch: (run: SceneLogEntry) => boolean,
): Promise<RunReply | undefined> {
  const page = await getSmartSceneLog({familyId, limit: 12, logId: -1})
  const run = toRecords<SceneLogDay>(page?.executeLogs)
    .flatMap(({logs}) => toRecords<SceneLogEntry>(logs))
    .find(isMatch)
  // Statuses below 3 (processing, waiting, done) count as a success.
  return run && {resultList: [{cmdList: [{success: Number(run.executeStatus) < 3}]}]}
}
