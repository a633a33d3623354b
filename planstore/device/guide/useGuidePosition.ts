import {use, useEffect, useEffectEvent, useRef, useState} from 'react'
import type {View} from 'react-native'
import {type GuideRect, getGuideScrollOffset} from './guideLayout'
import type {GuideStepInfo} from './guideSteps'
import type {UserGuideOverlayProps} from './UserGuideOverlay'
import {GuideContext} from './useUserGuide'

interface GuidePositionQuery extends UserGuideOverlayProps {
  /** Current step. Undefined if the page has no card to introduce. */
  step: GuideStepInfo | undefined
}

interface GuidePosition {
  /** The highlighted card, relative to the page. */
  card: GuideRect
  /** Area that the guide covers. */
  page: GuideRect
}

const measureView = (view: View) =>
  new Promise<GuideRect>(resolve => view.measureInWindow((x, y, width, height) => resolve({x, y, width, height})))

/**
 * Scrolls to the card of a step, and returns where it is then. Until the first card has been measured, the position is
 * undefined. Attach `pageRef` to a view that fills the page.
 */
export function useGuidePosition({
  step,
  scroll,
  content,
  contentHeight,
  headerHeight,
  onShown,
  onClose,
}: GuidePositionQuery) {
  const targets = use(GuideContext)
  const [position, setPosition] = useState<GuidePosition>()
  const pageRef = useRef<View>(null)
  const notifyShown = useEffectEvent(onShown)

  // biome-ignore lint/correctness/useExhaustiveDependencies: the position has to be measured again when the page grows
  useEffect(() => {
    // Cards that mount together with the guide aren't registered before this effect.
    const cardView = step && targets.get(step.name)
    if (!cardView) {
      onClose()
      return
    }
    const {isExplanationBelow = false} = step
    const contentView = content.current
    const pageView = pageRef.current
    // `pageRef.current` is null if a sheet has opened and unmounted the guide.
    if (!contentView || !pageView) return

    let isCurrent = true
    // Measure all three at the same moment, because the page may still be scrolling to the previous card.
    const measuring = Promise.all([measureView(cardView), measureView(contentView), measureView(pageView)])
    void measuring.then(([card, contentRect, page]) => {
      if (!isCurrent) return
      const cardTop = card.y - contentRect.y
      const maxOffset = contentRect.height - page.height
      const scrollOffset = getGuideScrollOffset({cardTop, headerHeight, isExplanationBelow, maxOffset})
      scroll.current?.scrollTo({y: scrollOffset})
      notifyShown()
      setPosition({card: {...card, x: card.x - page.x, y: cardTop - scrollOffset}, page})
    })
    return () => {
      isCurrent = false
    }
  }, [step, targets, content, contentHeight, scroll, headerHeight, onClose])

  return {pageRef, position}
}
