import {navigationBarHeight} from '@app/ui/metrics'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {useState} from 'react'
import {Animated} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import type {SlideFields} from '../look/useSlideTracker'
import {useSlideTracker} from '../look/useSlideTracker'

const driver = {useNativeDriver}

/**
 * Animates a header that is overlaid on a page and fades in on scroll. Pass `onScroll` to an `Animated.ScrollView` and
 * `opacity` to the parts that fade in. With the native driver, the only JavaScript that runs during a scroll is the
 * analytics listener for the scroll depth.
 */
export function useFadingHeader(slides: SlideFields = {}) {
  const {top} = useSafeAreaInsets()
  const height = navigationBarHeight + top
  const [offset] = useState(() => new Animated.Value(0))
  const listener = useSlideTracker(slides)
  return {
    /** Height of the header, including the top safe area. */
    height,
    opacity: offset.interpolate({inputRange: [0, height], outputRange: [0, 1], extrapolate: 'clamp'}),
    onScroll: Animated.event([{nativeEvent: {contentOffset: {y: offset}}}], {...driver, listener}),
  }
}
