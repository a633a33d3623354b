import {useRef, useState} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent, ScrollView} from 'react-native'
import type {VideoCoordinator} from './createVideoCoordinator'

interface HomeScrollOptions {
  coordinator: VideoCoordinator
  hasBanners: boolean
  /** Scroll offset at which the tabs below the banners reach the top of the screen. */
  tabsOffset: number
  /** Whether the products of another category are being fetched. */
  isSwitching: boolean
  /** Called when the user scrolls near the end of the content. */
  onNearEnd(): void
}

/** Distance from the end of the content, in points. */
const NEAR_END = 100
/** By how many points the scroll offset may miss the end of the content, because sizes are rounded. */
const END_TOLERANCE = 1

/** Manages the scroll position of the home screen. */
export function useHomeScroll({coordinator, hasBanners, tabsOffset, isSwitching, onNearEnd}: HomeScrollOptions) {
  const scrollView = useRef<ScrollView>(null)
  const [isPastBanners, setPastBanners] = useState(false)
  const position = useRef({offset: 0, viewport: 0})
  /** Whether the user has chosen another category, whose list hasn't been laid out yet. */
  const isNewListExpected = useRef(false)

  return {
    scrollView,
    /** Whether the tabs are at the top of the screen, because there are no banners or the user has scrolled past them. */
    hasStickyTabs: isPastBanners || !hasBanners,
    /** To be called when the user chooses another category. */
    expectNewList() {
      isNewListExpected.current = true
    },
    onScroll({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
      const {contentOffset, layoutMeasurement, contentSize} = nativeEvent
      const offset = contentOffset.y
      const viewport = layoutMeasurement.height
      position.current = {offset, viewport}
      setPastBanners(offset >= tabsOffset)
      coordinator.scrolled(offset, viewport)
      if (contentSize.height - offset - viewport < NEAR_END) onNearEnd()
    },
    /** Keeps the scroll position when the category changes, but scrolls up to the tabs if the new list is too short. */
    onContentSizeChange(_width: number, newHeight: number) {
      if (!isNewListExpected.current || isSwitching) return
      isNewListExpected.current = false
      const {offset, viewport} = position.current
      const listOffset = hasBanners ? tabsOffset : 0
      // Until the scroll view has moved up to the end of a shorter list, `offset` is still that of the previous one.
      const isListTooShort = offset + viewport > newHeight - END_TOLERANCE
      if (offset > listOffset && isListTooShort) scrollView.current?.scrollTo({y: listOffset, animated: false})
    },
  }
}
