import {useEffect, useEffectEvent, useState} from 'react'
import {reportError} from '../errors/reportError'
import {isRightToLeft} from '../i18n/isRightToLeft'
import {session} from '../session'
import {startPlugin} from './startPlugin'
import type {HostProps, Launch, PluginDeclaration} from './types'

type Start = {step: 'starting' | 'handed over' | 'failed'} | {step: 'ready'; launch: Launch; isRTL: boolean}

/** Starts the plug-in when its root mounts, and again on `retry`. */
export function useStart(
  declaration: PluginDeclaration,
  route: string,
  props: HostProps,
): {start: Start; retry(): void} {
  const [start, setStart] = useState<Start>({step: 'starting'})

  const begin = useEffectEvent(async (isGone: () => boolean) => {
    try {
      const launch = await startPlugin(declaration, route, props)
      if (isGone()) return
      setStart(launch === 'handed over' ? {step: launch} : {step: 'ready', launch, isRTL: isRightToLeft(session.lang)})
      if (launch !== 'handed over') declaration.afterStart?.(launch)
    } catch (failure) {
      reportError(failure)
      if (!isGone()) setStart({step: 'failed'})
    }
  })
  useEffect(() => {
    if (start.step !== 'starting') return
    let isGone = false
    void begin(() => isGone)
    return () => {
      isGone = true
    }
  }, [start.step])

  return {start, retry: () => setStart({step: 'starting'})}
}
