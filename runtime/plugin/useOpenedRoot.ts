import {useEffect, useLayoutEffect, useState} from 'react'
import {useHostEvent} from '../bridge/hostEvents'
import {reportError} from '../errors/reportError'
import {parseContainerChange} from './parseContainerChange'
import type {HostProps, PluginDeclaration} from './types'
import type {Root} from './useRoot'

/** A root that is 'returning' counts as covered for one more render, so that its screens notice the change. */
type Position = 'front' | 'covered' | 'returning'

/** Functions that mark the open containers in this JavaScript context as covered. */
const openContainers = new Set<() => void>()

interface OpenedRoot {
  component: string
  hostProps: HostProps
  embedded: boolean
}

/** Tracks whether an opened component is in front, and provides the function that closes it. */
export function useOpenedRoot(
  declaration: PluginDeclaration,
  {component, hostProps, embedded}: OpenedRoot,
): Pick<Root, 'key' | 'isInFront' | 'exit'> {
  const key = String(hostProps.containerKey ?? '')
  const [position, setPosition] = useState<Position>('front')
  useHostEvent('SBRNContainerOnStateChange', payload => {
    const change = parseContainerChange(payload, {key, component})
    if (change === 'pause') setPosition('covered')
    if (change === 'resume') setPosition(latest => (latest === 'covered' ? 'returning' : latest))
  })
  // If the phone was busy or asleep, pause and resume arrive at once. Without this extra render, no screen would
  // notice. It's a layout effect because the back button must work immediately.
  useLayoutEffect(() => {
    if (position === 'returning') setPosition(latest => (latest === 'returning' ? 'front' : latest))
  }, [position])
  // A container that was covered while the bundle was still loading has missed the event, so mark all others as
  // covered.
  useEffect(() => {
    if (embedded) return
    const markCovered = () => setPosition('covered')
    for (const markOtherCovered of openContainers) markOtherCovered()
    openContainers.add(markCovered)
    return () => void openContainers.delete(markCovered)
  }, [embedded])
  return {key, isInFront: position === 'front', exit: () => void close(declaration, key)}
}

async function close({exit}: PluginDeclaration, key: string): Promise<void> {
  try {
    await exit(key)
  } catch (failure) {
    reportError(failure)
  }
}
