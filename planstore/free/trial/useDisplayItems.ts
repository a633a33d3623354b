import {useLoad} from '@app/runtime/screen/useLoad'
import {useEffect, useState} from 'react'
import {caches} from '../../core/caches'
import type {DeviceRef} from '../../core/types'
import {useCover} from '../../core/useCover'
import type {Trial} from '../types'
import {type DisplayItems, displayItems, noDisplayItems} from './displayItems'
import {askDisplayItems} from './freeServices'

/** How long the offers wait for the response that decides their layout, in milliseconds. */
const PATIENCE = 1000

function remembered(device: DeviceRef): DisplayItems | undefined {
  const display = caches.deviceFreeInfoStore.read(device)?.display
  return display ? displayItems(display) : undefined
}

/**
 * Fetches the content that the server wants to show with the offers, once per screen. `shown` stays fixed once the
 * offers are visible, so that the layout doesn't shift. `newest` decides which popups follow.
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
