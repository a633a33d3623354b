import {useRef} from 'react'
import type {
  LayoutChangeEvent,
  LayoutRectangle,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
} from 'react-native'

const GAP = 10
/** Phones round to whole pixels. */
const ROUNDING = 2

/** How far a page has to be scrolled for a card to be seen whole, or at least its top; moved as little as can be. */
export function offsetFor(
  card: Pick<LayoutRectangle, 'y' | 'height'>,
  page: {y: number; height: number; covered: number},
) {
  const least = card.y + card.height + GAP - page.height
  const most = card.y - GAP - page.covered
  return Math.max(0, Math.min(most, Math.max(least, page.y)))
}

/**
 * On small phones a bar for paying leaves little room: the chosen card is scrolled into it, and stays there until the user
 * moves the page. `covered`: as much of the page's top lies under its header. `isInBody`: the cards lie in a part of the
 * page, which gets `body`.
 */
export function useChosenInView(covered: number, isInBody = false) {
  const scroll = useRef<ScrollView>(null)
  const page = useRef({y: 0, height: 0})
  const bodyTop = useRef(isInBody ? undefined : 0)
  const card = useRef<LayoutRectangle>(undefined)
  const isMoved = useRef(false)

  function show() {
    if (isMoved.current || !card.current || bodyTop.current === undefined || !page.current.height) return
    const place = {...card.current, y: bodyTop.current + card.current.y}
    const y = offsetFor(place, {...page.current, covered})
    if (y === page.current.y) return
    page.current.y = y
    scroll.current?.scrollTo({y, animated: false})
  }
  return {
    scroll: {
      ref: scroll,
      onLayout({nativeEvent}: LayoutChangeEvent) {
        page.current.height = nativeEvent.layout.height
        show()
      },
      onScroll({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
        const {y} = nativeEvent.contentOffset
        if (Math.abs(y - page.current.y) > ROUNDING) isMoved.current = true
      },
    },
    body: {
      onLayout({nativeEvent}: LayoutChangeEvent) {
        bodyTop.current = nativeEvent.layout.y
        show()
      },
    },
    /** Hears where the chosen card lies on the page. */
    onChosenAt(place: LayoutRectangle) {
      card.current = place
      show()
    },
  }
}
