import {useState} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'

/** Scroll offset beyond which the large title is out of view. */
const TITLE_HEIGHT = 38

/**
 * Returns `leftTitle`, a header title that appears once the large title is scrolled away, and `scroll`, the props for
 * the scroll view.
 */
export function useScrolledTitle(title: string) {
  const [isScrolled, setScrolled] = useState(false)
  const onScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
    setScrolled(nativeEvent.contentOffset.y > TITLE_HEIGHT)
  return {leftTitle: isScrolled ? title : '', scroll: {onScroll, scrollEventThrottle: 16}}
}
