import {navigationBarHeight} from '@app/ui/metrics'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {useState} from 'react'
import {Animated} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import type {ScrollTrackerFields} from '../look/useScrollTracker'
import {useSharedScrollTracker} from '../look/useSharedScrollTracker'

/** Defined out here, because React Compiler would take `useNativeDriver` for a hook. */
const driver = {useNativeDriver}

/**
 * Animates a header that is overlaid on a page and fades in on scroll. Pass `onScroll` to an `Animated.ScrollView` and
 * `opacity` to the parts that fade in.
 */
export function useFadingHeader(trackerFields: ScrollTrackerFields = {}) {
  const {top} = useSafeAreaInsets()
  const height = navigationBarHeight + top
  const [offset] = useState(() => new Animated.Value(0))
  const listener = useSharedScrollTracker(trackerFields)
  const onScroll = Animated.event([{nativeEvent: {contentOffset: {y: offset}}}], {...driver, listener})
  return {
    /** Height of the header, including the top safe area. */
    height,
    opacity: offset.interpolate({inputRange: [0, height], outputRange: [0, 1], extrapolate: 'clamp'}),
    onScroll,
  }
}
