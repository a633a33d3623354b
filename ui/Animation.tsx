import LottieView from 'lottie-react-native'
import type {StyleProp, ViewStyle} from 'react-native'

export interface AnimationProps {
  /** Lottie animation as JSON, or the URL to load it from. */
  source: object | {uri: string}
  loop?: boolean | undefined
  /** Called when the animation can't be played. */
  onFailure?: (() => void) | undefined
  /** Render mode on Android. By default, the library chooses one. */
  renderMode?: 'HARDWARE' | 'SOFTWARE' | undefined
  style?: StyleProp<ViewStyle>
}

/** Lottie animation that plays while it is mounted. */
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
