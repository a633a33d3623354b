import {reportError} from '@app/runtime/errors/reportError'
import {useNewest} from '@app/runtime/screen/useNewest'
import {useEffect, useEffectEvent, useState} from 'react'
import type {RunReply} from '../../core/services/sceneServices'
import {type RunOutcome, runOutcome} from './runOutcome'

/** What the run button shows. */
export type RunStatus = 'none' | 'loading' | 'success' | 'error'

export interface RunResult {
  /** 'failed': the request was refused or lost. */
  outcome: RunOutcome | 'failed'
  failure?: unknown
}

interface Options {
  /** What a refused or lost request shows: nothing any more, or the same as a run that went wrong. */
  failed: 'idle' | 'error'
  onNothingToRun?: (() => void) | undefined
  /** The result has been shown for long enough. */
  onRest?: (() => void) | undefined
}

const REST_MS = 5000

/** Runs a scene: loading, then for a while its result, then idle again. */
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
    // A second run may have begun meanwhile: the button shows that one.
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
