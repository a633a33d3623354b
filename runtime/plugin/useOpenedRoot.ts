import {useEffect, useLayoutEffect, useState} from 'react'
import {useHostEvent} from '../bridge/hostEvents'
import {reportError} from '../errors/reportError'
import {containerChange} from './containerChange'
import type {HostProps, PluginDeclaration} from './types'
import type {Root} from './useRoot'

/** A page that is coming back counts as covered for one more render, so that its screens notice the change. */
type Place = 'front' | 'left' | 'coming back'

/** Open pages in this JavaScript context, each with a function that marks it as covered. */
const pages = new Set<() => void>()

/** Tracks whether an opened component is in front, and provides the function that closes it. */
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
  // If the phone was busy or asleep, pause and resume arrive at once. Without this extra render, no screen would
  // notice. It's a layout effect because the back button must work immediately.
  useLayoutEffect(() => {
    if (place === 'coming back') setPlace(now => (now === place ? 'front' : now))
  }, [place])
  // A page that was covered while the bundle was still loading has missed the event, so mark all other pages as
  // covered.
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
