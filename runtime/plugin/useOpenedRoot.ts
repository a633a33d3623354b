import {useEffect, useLayoutEffect, useState} from 'react'
import {useHostEvent} from '../bridge/hostEvents'
import {reportError} from '../errors/reportError'
import {parseContainerChange} from './parseContainerChange'
import type {HostProps, PluginDeclaration} from './types'
import type {Root} from './useRoot'

/**
 * Where a container is: in front, covered by another page, or about to be in front again.
 *
 * The host's 'pause' event sets 'covered'. Its 'resume' event sets 'returning' for one render, and then 'front'.
 *
 * Screens refetch their data when `isInFront` changes from false to true. If the phone was busy or asleep, both events
 * may arrive before React renders. 'returning' makes `isInFront` false for one render even then.
 */
type Position = 'front' | 'covered' | 'returning'

/** For each open container in this JavaScript context, a function that marks it as covered. */
const coverFunctions = new Set<() => void>()

interface OpenedRoot {
  component: string
  hostProps: HostProps
  isEmbedded: boolean
}

/** Tracks whether an opened component is in front, and provides the function that closes it. */
export function useOpenedRoot(
  declaration: PluginDeclaration,
  {component, hostProps, isEmbedded}: OpenedRoot,
): Pick<Root, 'key' | 'isInFront' | 'exit'> {
  const key = String(hostProps.containerKey ?? '')
  const [position, setPosition] = useState<Position>('front')
  useHostEvent('SBRNContainerOnStateChange', payload => {
    const change = parseContainerChange(payload, {key, component})
    if (change === 'pause') setPosition('covered')
    if (change === 'resume') setPosition(latest => (latest === 'covered' ? 'returning' : latest))
  })
  // End 'returning' in a layout effect, as the back button must work immediately.
  useLayoutEffect(() => {
    if (position === 'returning') setPosition(latest => (latest === 'returning' ? 'front' : latest))
  }, [position])
  // A new container covers all others. The host reports this, too, but not to containers whose bundle is still loading.
  useEffect(() => {
    if (isEmbedded) return
    for (const coverOther of coverFunctions) coverOther()
    const cover = () => setPosition('covered')
    coverFunctions.add(cover)
    return () => void coverFunctions.delete(cover)
  }, [isEmbedded])
  return {key, isInFront: position === 'front', exit: () => void close(declaration, key)}
}

async function close({exit}: PluginDeclaration, key: string): Promise<void> {
  try {
    await exit(key)
  } catch (failure) {
    reportError(failure)
  }
}
