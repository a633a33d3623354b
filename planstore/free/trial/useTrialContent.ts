import {useLoad} from '@app/runtime/screen/useLoad'
import {useEffect, useState} from 'react'
import {caches} from '../../core/caches'
import type {Trial} from '../../core/goods/parseTrial'
import type {DeviceRef} from '../../core/types'
import {useLoadingOverlay} from '../../core/useLoadingOverlay'
import {fetchTrialContent} from './freePlanRequests'
import {emptyTrialContent, parseTrialContent, type TrialContent} from './parseTrialContent'

/** Time to wait for the response that determines the layout of the offers, before showing the default one. */
const LAYOUT_TIMEOUT_MS = 1000

function getCachedTrialContent(device: DeviceRef): TrialContent | undefined {
  const display = caches.deviceFreeInfoStore.read(device)?.display
  return display ? parseTrialContent(display) : undefined
}

/**
 * Fetches the server's content for the free trial screen, once per screen. `shown` stays fixed once the offers are
 * visible, so that the layout doesn't shift. Popups use `newest`, which may arrive later.
 */
export function useTrialContent(hasOffers: boolean, trials: readonly Trial[], device: DeviceRef, enterFrom: string) {
  const rights = () => [...new Set(trials.flatMap(({rightInstIds}) => rightInstIds))]
  const {data, status} = useLoad({
    key: hasOffers ? 'known' : '',
    cached: hasOffers ? getCachedTrialContent(device) : undefined,
    load: async () => (hasOffers ? fetchTrialContent(device, enterFrom, rights()) : undefined),
  })
  const [shown, setShown] = useState<TrialContent>()
  const answer = data ?? (status === 'failed' ? emptyTrialContent : undefined)
  if (hasOffers && !shown && answer) setShown(answer)
  useLoadingOverlay(hasOffers && !shown)
  useEffect(() => {
    if (!hasOffers) return undefined
    const waiting = setTimeout(() => setShown(shown => shown ?? emptyTrialContent), LAYOUT_TIMEOUT_MS)
    return () => clearTimeout(waiting)
  }, [hasOffers])
  return {newest: data ?? emptyTrialContent, shown}
}
