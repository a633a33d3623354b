import {useState} from 'react'
import {Animated, type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {LCarouselParallaxImageStatus as Status} from './LCarouselParallaxImageStatus'
import {LLoading} from './LLoading'

export interface LCarouselParallaxImageProps {
  source: ImageSourcePropType
  /** Scroll position relative to this page: 0 when this page is centered, 1 when the next one is. */
  position?: Animated.Value | Animated.AnimatedInterpolation<number> | undefined
  /** Total distance that the image shifts, as a fraction of the frame's width. */
  parallaxFactor?: number | undefined
  onStatusChange?: ((status: Status) => void) | undefined
  style?: StyleProp<ViewStyle>
}

/** Carousel image that moves more slowly than its page. */
export function LCarouselParallaxImage({
  source,
  position,
  parallaxFactor = 0.3,
  onStatusChange,
  style,
}: LCarouselParallaxImageProps) {
  const [status, setStatus] = useState<Status>(Status.Loading)
  const [width, setWidth] = useState(0)
  function changeStatus(newStatus: Status) {
    setStatus(newStatus)
    onStatusChange?.(newStatus)
  }
  const maxShift = (parallaxFactor * width) / 2
  const translateX = position
    ? position.interpolate({inputRange: [-1, 1], outputRange: [-maxShift, maxShift], extrapolate: 'clamp'})
    : 0
  return (
    <View onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)} style={[styles.frame, style]}>
      <Animated.Image
        source={source}
        resizeMode="cover"
        onLoad={() => changeStatus(Status.Loaded)}
        onError={() => changeStatus(Status.Failed)}
        style={[styles.image, {left: -maxShift, right: -maxShift, transform: [{translateX}]}]}
      />
      {status === Status.Loading && <LLoading.Spin color="#AFAFAF" />}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden'},
  image: {position: 'absolute', top: 0, bottom: 0},
})
