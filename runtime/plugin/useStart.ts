import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {reportError} from '../errors/reportError'
import {isAndroid} from '../phone/isAndroid'
import {delay} from '../utils/timing'
import {type OpenedComponent, type StartResult, startPlugin} from './startPlugin'
import type {PluginDeclaration} from './types'

/** Duration of the sign-in page's closing animation. iOS can't close another page during that time. */
const SIGN_IN_PAGE_CLOSING_MS = 501

export type StartState = {step: 'starting'} | {step: 'failed'} | StartResult

/** Starts the plug-in when its root mounts, and again on `retry`. */
export function useStart(
  declaration: PluginDeclaration,
  openedComponent: OpenedComponent,
  exit: () => void,
): {start: StartState; retry(): void} {
  const [start, setStart] = useState<StartState>({step: 'starting'})

  const begin = useEffectEvent(async (closeSignal: AbortSignal) => {
    const result = await startPlugin(declaration, openedComponent, closeSignal).catch(reportError)
    if (closeSignal.aborted) return
    setStart(result ?? {step: 'failed'})
    if (result?.step !== 'signed out') return
    await delay(isAndroid() ? 0 : SIGN_IN_PAGE_CLOSING_MS)
    if (!closeSignal.aborted) exit()
  })
  /**
   * Aborted when the root closes, but not when the start ends, because one that ended with 'signed out' still has to
   * close the root.
   */
  const closeController = useRef<AbortController>(undefined)
  useEffect(() => () => closeController.current?.abort(), [])
  useEffect(() => {
    if (start.step !== 'starting') return
    closeController.current = new AbortController()
    void begin(closeController.current.signal)
  }, [start.step])

  return {start, retry: () => setStart({step: 'starting'})}
}
