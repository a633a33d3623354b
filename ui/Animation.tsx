import LottieView from 'lottie-react-native'
import type {StyleProp, ViewStyle} from 'react-native'

export interface AnimationProps {
  /** The animation's record, or where to load it from. */
  source: object | {uri: string}
  loop?: boolean | undefined
  /** The phone could not play it. */
  onFailure?: (() => void) | undefined
  /** How Android draws it; by itself it chooses. */
  renderMode?: 'HARDWARE' | 'SOFTWARE' | undefined
  style?: StyleProp<ViewStyle>
}

/** A vector animation that plays while it is shown. */
export function Animation({source, loop = true, onFailure, renderMode, style}: AnimationProps) {
  return (
    <LottieView
      autoPlay
      source={source as {uri: string}}
      loop={loop}
      onAnimationFailure={onFailure}
      renderMode={renderMode}
      style={style}
    />
  )
}
