import {useEffect, useLayoutEffect, useState} from 'react'
import {useHostEvent} from '../bridge/hostEvents'
import {reportError} from '../errors/reportError'
import {parseContainerChange} from './parseContainerChange'
import type {HostProps, PluginDeclaration} from './types'
import type {Root} from './useRoot'

/** A root that is 'coming back' counts as covered for one more render, so that its screens notice the change. */
type Place = 'front' | 'left' | 'coming back'

/** Functions that mark the open containers in this JavaScript context as covered. */
const openContainers = new Set<() => void>()

/** Tracks whether an opened component is in front, and provides the function that closes it. */
export function useOpenedRoot(
  declaration: PluginDeclaration,
  {component, hostProps, embedded}: {component: string; hostProps: HostProps; embedded: boolean},
): Omit<Root, 'params'> {
  const key = String(hostProps.containerKey ?? '')
  const [place, setPlace] = useState<Place>('front')
  useHostEvent('SBRNContainerOnStateChange', payload => {
    const change = parseContainerChange(payload, {key, component})
    if (change === 'pause') setPlace('left')
    if (change === 'resume') setPlace(now => (now === 'left' ? 'coming back' : now))
  })
  // If the phone was busy or asleep, pause and resume arrive at once. Without this extra render, no screen would
  // notice. It's a layout effect because the back button must work immediately.
  useLayoutEffect(() => {
    if (place === 'coming back') setPlace(now => (now === place ? 'front' : now))
  }, [place])
  // A container that was covered while the bundle was still loading has missed the event, so mark all others as
  // covered.
  useEffect(() => {
    if (embedded) return
    const markCovered = () => setPlace('left')
    for (const markOtherCovered of openContainers) markOtherCovered()
    openContainers.add(markCovered)
    return () => void openContainers.delete(markCovered)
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
