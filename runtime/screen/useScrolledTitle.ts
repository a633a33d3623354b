import {useState} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'

/** Where the large title has left the page. */
const TITLE_HEIGHT = 38

/** The header's title, which shows once the large one is scrolled away; `scroll` are props of the scroll view. */
export function useScrolledTitle(title: string) {
  const [isScrolled, setScrolled] = useState(false)
  const onScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
    setScrolled(nativeEvent.contentOffset.y > TITLE_HEIGHT)
  return {leftTitle: isScrolled ? title : '', scroll: {onScroll, scrollEventThrottle: 16}}
}
