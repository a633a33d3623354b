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

interface TrialContentOptions {
  /** Whether the offers are loaded. The content is fetched only then, as it depends on their benefits. */
  hasOffers: boolean
  trials: readonly Trial[]
  device: DeviceRef
  enterFrom: string
}

interface TrialContents {
  /** Content for the offers. Undefined until they can be shown, and fixed from then on, so that they don't move. */
  shownContent: TrialContent | undefined
  /** Latest content, for popups. It may arrive after the offers are visible. */
  latestContent: TrialContent
}

/** Fetches the server's content for the free trial screen, once per screen. */
export function useTrialContent({hasOffers, trials, device, enterFrom}: TrialContentOptions): TrialContents {
  const benefitIds = [...new Set(trials.flatMap(({rightInstIds}) => rightInstIds))]
  const {data, status} = useLoad({
    // Without offers, `load` requests nothing. As soon as there are offers, the key changes and `load` runs again.
    key: hasOffers ? 'hasOffers' : '',
    cached: hasOffers ? getCachedTrialContent(device) : undefined,
    load: async () => (hasOffers ? fetchTrialContent(device, enterFrom, benefitIds) : undefined),
  })
  const [shownContent, setShownContent] = useState<TrialContent>()
  const availableContent = data ?? (status === 'failed' ? emptyTrialContent : undefined)
  // Keep the first content that is available, so that a later response doesn't move the offers.
  if (hasOffers && !shownContent && availableContent) setShownContent(availableContent)
  useLoadingOverlay(hasOffers && !shownContent)
  useEffect(() => {
    if (!hasOffers) return undefined
    const timeout = setTimeout(() => setShownContent(shown => shown ?? emptyTrialContent), LAYOUT_TIMEOUT_MS)
    return () => clearTimeout(timeout)
  }, [hasOffers])
  return {shownContent, latestContent: data ?? emptyTrialContent}
}

function getCachedTrialContent(device: DeviceRef): TrialContent | undefined {
  const display = caches.deviceFreeInfoStore.read(device)?.display
  return display ? parseTrialContent(display) : undefined
}
