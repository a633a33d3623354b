import {useRef} from 'react'
import type {
  LayoutChangeEvent,
  LayoutRectangle,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
} from 'react-native'

const GAP = 10
/** Tolerance for scroll offsets, because the system rounds them to whole pixels. */
const SCROLL_TOLERANCE = 2

/** Returns the scroll offset that shows the whole card, or at least its top, with as little scrolling as possible. */
export function getScrollOffset(
  card: Pick<LayoutRectangle, 'y' | 'height'>,
  page: {y: number; height: number; coveredHeight: number},
) {
  const minOffset = card.y + card.height + GAP - page.height
  const maxOffset = card.y - GAP - page.coveredHeight
  return Math.max(0, Math.min(maxOffset, Math.max(minOffset, page.y)))
}

interface ScrollOptions {
  /** Height of the area at the top of the page that the header covers. */
  coveredHeight: number
  /** Whether the cards are in a nested view, which must get the props in `body`. */
  isInBody?: boolean
}

/**
 * Scrolls the selected card into view, because the payment footer leaves little room on small phones. Stops doing so
 * once the user has scrolled. The scroll view must get the props in `scroll`.
 */
export function useScrollToChosenCard({coveredHeight, isInBody = false}: ScrollOptions) {
  const scrollView = useRef<ScrollView>(null)
  const page = useRef({y: 0, height: 0})
  const bodyTop = useRef(isInBody ? undefined : 0)
  const card = useRef<LayoutRectangle>(undefined)
  const hasUserScrolled = useRef(false)

  function scrollToCard() {
    if (hasUserScrolled.current) return
    // The layouts arrive one by one, in any order.
    if (!card.current || bodyTop.current === undefined || !page.current.height) return
    const cardOnPage = {y: bodyTop.current + card.current.y, height: card.current.height}
    const y = getScrollOffset(cardOnPage, {...page.current, coveredHeight})
    if (y === page.current.y) return
    page.current.y = y
    scrollView.current?.scrollTo({y, animated: false})
  }

  return {
    scroll: {
      ref: scrollView,
      onLayout({nativeEvent}: LayoutChangeEvent) {
        page.current.height = nativeEvent.layout.height
        scrollToCard()
      },
      onScroll({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
        const {y} = nativeEvent.contentOffset
        if (Math.abs(y - page.current.y) > SCROLL_TOLERANCE) hasUserScrolled.current = true
      },
    },
    body: {
      onLayout({nativeEvent}: LayoutChangeEvent) {
        bodyTop.current = nativeEvent.layout.y
        scrollToCard()
      },
    },
    /** Called with the layout of the selected card. */
    onSelectedLayout(layout: LayoutRectangle) {
      card.current = layout
      scrollToCard()
    },
  }
}
