import {reportError} from '@app/runtime/errors/reportError'
import {useNewest} from '@app/runtime/screen/useNewest'
import {useEffect, useEffectEvent, useState} from 'react'
import type {RunReply} from '../../core/services/sceneServices'
import {type RunOutcome, runOutcome} from './runOutcome'

/** State shown by the run button. */
export type RunStatus = 'none' | 'loading' | 'success' | 'error'

export interface RunResult {
  /** `failed` means that the request was refused or got no response. */
  outcome: RunOutcome | 'failed'
  failure?: unknown
}

interface Options {
  /** What to show after a refused or lost request: the idle state, or the same error as for a failed run. */
  failed: 'idle' | 'error'
  onNothingToRun?: (() => void) | undefined
  /** Called when the result has been shown for long enough and the button is idle again. */
  onRest?: (() => void) | undefined
}

const REST_MS = 5000

/** Runs a scene. The status is `loading`, then shows the result for a few seconds, then returns to `none`. */
export function useRun(send: () => Promise<RunReply | undefined>, {failed, onNothingToRun, onRest}: Options) {
  const [status, setStatus] = useState<RunStatus>('none')
  const begin = useNewest()
  const rest = useEffectEvent(() => {
    setStatus('none')
    onRest?.()
  })

  useEffect(() => {
    if (status !== 'success' && status !== 'error') return
    const timer = setTimeout(() => rest(), REST_MS)
    return () => clearTimeout(timer)
  }, [status])

  async function run(): Promise<RunResult> {
    const isNewest = begin()
    setStatus('loading')
    const result = await resultOf(send())
    // Another run may have started in the meantime. The button then shows the newer one.
    if (isNewest()) setStatus(next[result.outcome] ?? (failed === 'error' ? 'error' : 'none'))
    if (result.outcome === 'nothingToRun') onNothingToRun?.()
    return result
  }
  return {status, run}
}

const next: Partial<Record<RunResult['outcome'], RunStatus>> = {
  success: 'success',
  error: 'error',
  nothingToRun: 'none',
}

async function resultOf(request: Promise<RunReply | undefined>): Promise<RunResult> {
  try {
    return {outcome: runOutcome(await request)}
  } catch (failure) {
    reportError(failure)
    return {outcome: 'failed', failure}
  }
}
