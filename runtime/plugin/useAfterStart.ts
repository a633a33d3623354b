import {useEffect, useEffectEvent} from 'react'
import {waitForPendingRequests} from '../request/pendingRequests'
import type {PluginDeclaration} from './types'
import type {StartState} from './useStart'

/**
 * Calls the plug-in's `afterFirstFrame` as soon as the first screen has rendered, and its `afterStart` once the requests
 * of the first screens have finished or take too long. A landing screen and the screen that it leads to both count.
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
    let isOpen = true
    void waitForPendingRequests().then(() => {
      if (isOpen) runAfterStart()
    })
    return () => {
      isOpen = false
    }
  }, [start.step])
}
