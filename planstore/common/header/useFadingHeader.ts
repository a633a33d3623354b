import {navigationBarHeight} from '@app/ui/metrics'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {useState} from 'react'
import {Animated} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import type {SlideFields} from '../look/useSlideTracker'
import {useSlideTracker} from '../look/useSlideTracker'

const driver = {useNativeDriver}

/**
 * For a page whose header lies over it and appears with scrolling: `onScroll` is for an `Animated.ScrollView`, `opacity` for
 * what appears. No script runs while the user scrolls, but for the record of how far down the page was read.
 */
export function useFadingHeader(slides: SlideFields = {}) {
  const {top} = useSafeAreaInsets()
  const height = navigationBarHeight + top
  const [offset] = useState(() => new Animated.Value(0))
  const listener = useSlideTracker(slides)
  return {
    /** Of the header, with the phone's own edge. */
    height,
    opacity: offset.interpolate({inputRange: [0, height], outputRange: [0, 1], extrapolate: 'clamp'}),
    onScroll: Animated.event([{nativeEvent: {contentOffset: {y: offset}}}], {...driver, listener}),
  }
}
