import {useEffect, useLayoutEffect, useState} from 'react'
import {useHostEvent} from '../bridge/hostEvents'
import {reportError} from '../errors/reportError'
import {containerChange} from './containerChange'
import type {HostProps, PluginDeclaration} from './types'
import type {Root} from './useRoot'

/** A page that comes back still counts as left until its screens have heard that. */
type Place = 'front' | 'left' | 'coming back'

/** The pages that are open in this script, each with how it leaves the front. */
const pages = new Set<() => void>()

/** A component from its opening on: whether it is in front, and how it closes. */
export function useOpenedRoot(
  declaration: PluginDeclaration,
  {component, hostProps, embedded}: {component: string; hostProps: HostProps; embedded: boolean},
): Omit<Root, 'params'> {
  const key = String(hostProps.containerKey ?? '')
  const [place, setPlace] = useState<Place>('front')
  useHostEvent('SBRNContainerOnStateChange', payload => {
    const change = containerChange(payload, {key, component})
    if (change === 'pause') setPlace('left')
    if (change === 'resume') setPlace(now => (now === 'left' ? 'coming back' : now))
  })
  // A phone that was busy or asleep tells of leaving and return at once: nobody would see a change. Back waits for no effect.
  useLayoutEffect(() => {
    if (place === 'coming back') setPlace(now => (now === place ? 'front' : now))
  }, [place])
  // A page that was covered while this script still loaded has not heard of it.
  useEffect(() => {
    if (embedded) return
    const leave = () => setPlace('left')
    for (const leaveOther of pages) leaveOther()
    pages.add(leave)
    return () => void pages.delete(leave)
  }, [embedded])
  return {key, component, hostProps, isInFront: place === 'front', exit: () => void close(declaration, key)}
}

async function close({exit}: PluginDeclaration, key: string): Promise<void> {
  try {
    await exit(key)
  } catch (failure) {
    reportError(failure)
  }
}
