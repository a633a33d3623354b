import {verifyOnLostResponse} from '@app/runtime/request/verifyOnLostResponse'
import {withTimeout} from '@app/runtime/utils/timing'
import {parseDate} from '../../core/parseDate'
import {type ArmedExecuteStatus, QueryArmedExecuteStatus, runArmed} from '../../core/services/armedServices'
import type {SceneLogEntry} from '../../core/services/logServices'
import type {Id} from '../../core/types'
import {fetchLoggedOutcome} from '../run/fetchLoggedOutcome'
import {getRunOutcome, type RunOutcome} from '../run/getRunOutcome'
import {repeatCheck} from '../run/repeatCheck'

export type HomeMode = 'armed' | 'disarmed'

interface HomeModeRun {
  familyId: string
  mode: HomeMode
  sceneId: Id
  /** When and how the home was armed or disarmed before this run, if known. */
  lastExecution: ArmedExecuteStatus | undefined
}

export const LOG_TIMEOUT_MS = 3000

/** For each home, the controller of the last request to activate a mode. */
const lastRequests = new Map<string, AbortController>()

/** Activates a home mode. Never retries, because the user may have chosen the other mode in the meantime. */
export async function runHomeMode(run: HomeModeRun): Promise<RunOutcome> {
  const {familyId, sceneId} = run
  // Cancel the request for the other mode if it's still in flight, as it could reach the server after this one.
  lastRequests.get(familyId)?.abort()
  const controller = new AbortController()
  lastRequests.set(familyId, controller)
  const request = runArmed({familyId, sceneId, sceneType: 'armed'}, controller.signal).then(reply => ({
    outcome: getRunOutcome(reply),
  }))
  // After a lost response, the result is when the mode was activated, not the outcome.
  const result = await verifyOnLostResponse(request, () => findExecution(run))
  if ('outcome' in result) return result.outcome
  // Read the log only now, as the check above has a time limit of its own.
  return fetchOutcomeFromLog(familyId, result.executedAt)
}

/** Returns when the mode was activated, or undefined if it wasn't. */
async function findExecution({familyId, mode, lastExecution}: HomeModeRun): Promise<{executedAt: number} | undefined> {
  // Without the previous execution, this run can't be told from an earlier one.
  if (!lastExecution) return undefined
  return repeatCheck(async () => {
    const now = await QueryArmedExecuteStatus({familyId})
    const isActivated = now?.executeStatus === mode && now.executeTime !== lastExecution.executeTime
    return isActivated ? {executedAt: parseDate(now.executeTime).valueOf()} : undefined
  })
}

/**
 * Returns the outcome of a run from the log, as only the log tells whether a device refused to be armed. Without a log
 * entry, the run counts as successful.
 */
async function fetchOutcomeFromLog(familyId: string, executedAt: number): Promise<RunOutcome> {
  const isThisRun = ({executeTime}: SceneLogEntry) => Math.abs(parseDate(executeTime).diff(executedAt)) < 1000
  const outcome = await withTimeout(LOG_TIMEOUT_MS, fetchLoggedOutcome(familyId, isThisRun)).catch(() => undefined)
  return outcome ?? 'success'
}
