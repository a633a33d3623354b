import {reportError} from '@app/runtime/errors/reportError'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {useEffect, useEffectEvent, useState} from 'react'
import type {RunOutcome} from './getRunOutcome'

/** State shown by the run button. */
export type RunStatus = 'none' | 'loading' | 'success' | 'error'

export interface RunResult {
  /**
   * `error` means that a command of the scene failed, `requestFailed` that the server refused the run or didn't respond.
   */
  outcome: RunOutcome | 'requestFailed'
  /** Error of the request. */
  failure?: unknown
}

interface Options {
  /** Button state after the request was refused or lost. */
  statusAfterFailure: 'none' | 'error'
  /** Called when the button returns to idle after showing a result. */
  onIdle?: (() => void) | undefined
}

const RESULT_DISPLAY_MS = 5000

/** Button state after the server has responded. */
const statusByOutcome: Record<RunOutcome, RunStatus> = {
  success: 'success',
  error: 'error',
  nothingToRun: 'none',
}

/** Runs a scene. The status is `loading`, then shows the result for a few seconds, then returns to `none`. */
export function useRun(send: () => Promise<RunOutcome>, {statusAfterFailure, onIdle}: Options) {
  const [status, setStatus] = useState<RunStatus>('none')
  const startRequest = useRaceGuard()
  const returnToIdle = useEffectEvent(() => {
    setStatus('none')
    onIdle?.()
  })

  useEffect(() => {
    if (status !== 'success' && status !== 'error') return
    const timer = setTimeout(() => returnToIdle(), RESULT_DISPLAY_MS)
    return () => clearTimeout(timer)
  }, [status])

  async function run(): Promise<RunResult> {
    const isNewest = startRequest()
    setStatus('loading')
    const result = await waitForResult(send())
    const {outcome} = result
    const resultStatus = outcome === 'requestFailed' ? statusAfterFailure : statusByOutcome[outcome]
    // Only the newest run updates the button.
    if (isNewest()) setStatus(resultStatus)
    return result
  }
  return {status, run}
}

/** Returns the result of a run, and reports the error if the request failed. */
async function waitForResult(request: Promise<RunOutcome>): Promise<RunResult> {
  try {
    return {outcome: await request}
  } catch (failure) {
    reportError(failure)
    return {outcome: 'requestFailed', failure}
  }
}
