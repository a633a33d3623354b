import {useEffect, useEffectEvent} from 'react'
import {hasPendingRequests} from '../request/pendingRequests'
import type {PluginDeclaration} from './types'
import type {StartState} from './useStart'

const POLL_INTERVAL_MS = 150
const MAX_WAIT_MS = 3000

/**
 * Calls the plug-in's `afterFirstFrame` as soon as the first screen has rendered, and its `afterStart` once the screen's
 * requests have finished, or after `MAX_WAIT_MS` at the latest.
 */
export function useAfterStart(declaration: PluginDeclaration, start: StartState): void {
  const runAfterFirstFrame = useEffectEvent(() => {
    if (start.step === 'ready') declaration.afterFirstFrame?.(start.launch)
  })
  useEffect(() => {
    if (start.step !== 'ready') return
    // Phones draw the frame once all effects have run.
    const timer = setTimeout(() => runAfterFirstFrame())
    return () => clearTimeout(timer)
  }, [start.step])

  const runAfterStart = useEffectEvent(() => {
    if (start.step === 'ready') declaration.afterStart?.(start.launch)
  })
  useEffect(() => {
    if (start.step !== 'ready') return
    const deadline = Date.now() + MAX_WAIT_MS
    let quietChecks = 0
    const timer = setInterval(() => {
      // Wait for two quiet checks in a row, as one may fall between a response and the next request.
      quietChecks = hasPendingRequests() ? 0 : quietChecks + 1
      if (quietChecks < 2 && Date.now() < deadline) return
      clearInterval(timer)
      runAfterStart()
    }, POLL_INTERVAL_MS)
    return () => clearInterval(timer)
  }, [start.step])
}
