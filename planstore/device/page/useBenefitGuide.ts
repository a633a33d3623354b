import {CoveredContext} from '@app/ui/OverlayContext'
import {type RefObject, use, useCallback, useState} from 'react'
import type {LayoutChangeEvent, ScrollView} from 'react-native'
import {caches} from '../../core/caches'

/** `due`: the guide starts as soon as nothing covers the page. `over`: the user has seen it, now or earlier. */
type GuideState = 'waiting' | 'due' | 'running' | 'over'

/**
 * Controls the guide through the benefits, which each user sees only once. `mayStart`: whether it may start as soon as
 * nothing covers the page.
 */
export function useBenefitGuide(mayStart: boolean, scroll: RefObject<ScrollView | null>) {
  const [state, setState] = useState<GuideState>('waiting')
  if (mayStart && state === 'waiting') {
    const hasSeenGuide = Boolean(caches.GuideFlagStore.read()?.data)
    setState(hasSeenGuide ? 'over' : 'due')
  }
  const isCovered = use(CoveredContext)
  const [contentHeight, setContentHeight] = useState(0)
  const close = useCallback(() => {
    setState('over')
    scroll.current?.scrollTo({y: 0})
  }, [scroll])
  const canStartNow = state === 'due' && mayStart && !isCovered
  return {
    /** Whether the guide is running or about to start. */
    isActive: state === 'running' || state === 'due',
    /** Whether to render the guide. Once it's running, it stays although it covers the page itself. */
    isRendered: state === 'running' || canStartNow,
    contentHeight,
    measureContent: ({nativeEvent}: LayoutChangeEvent) => setContentHeight(nativeEvent.layout.height),
    /** Called when a step of the guide becomes visible. */
    onShown() {
      if (state === 'running') return
      caches.GuideFlagStore.write({data: true})
      setState('running')
    },
    close,
  }
}
