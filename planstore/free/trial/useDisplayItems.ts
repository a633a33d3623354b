import {useLoad} from '@app/runtime/screen/useLoad'
import {useEffect, useState} from 'react'
import {caches} from '../../core/caches'
import type {DeviceRef} from '../../core/types'
import {useCover} from '../../core/useCover'
import type {Trial} from '../types'
import {type DisplayItems, displayItems, noDisplayItems} from './displayItems'
import {askDisplayItems} from './freeServices'

/** How long offers wait for what decides their layout. */
const PATIENCE = 1000

function remembered(device: DeviceRef): DisplayItems | undefined {
  const display = caches.deviceFreeInfoStore.read(device)?.display
  return display ? displayItems(display) : undefined
}

/**
 * What the server wants to be shown with the offers, asked once for each page. `shown` is settled when the offers first
 * stand, so that nothing moves under the user's hands; `newest` decides what follows.
 */
export function useDisplayItems(hasOffers: boolean, trials: readonly Trial[], device: DeviceRef, enterFrom: string) {
  const rights = () => [...new Set(trials.flatMap(({rightInstIds}) => rightInstIds))]
  const {data, status} = useLoad({
    key: hasOffers ? 'known' : '',
    cached: hasOffers ? remembered(device) : undefined,
    load: async () => (hasOffers ? askDisplayItems(device, enterFrom, rights()) : undefined),
  })
  const [shown, show] = useState<DisplayItems>()
  const answer = data ?? (status === 'failed' ? noDisplayItems : undefined)
  if (hasOffers && !shown && answer) show(answer)
  useCover(hasOffers && !shown)
  useEffect(() => {
    if (!hasOffers) return undefined
    const waiting = setTimeout(() => show(shown => shown ?? noDisplayItems), PATIENCE)
    return () => clearTimeout(waiting)
  }, [hasOffers])
  return {newest: data ?? noDisplayItems, shown}
}
