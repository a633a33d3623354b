import {type ReactNode, useState} from 'react'
import {type GestureResponderEvent, type StyleProp, View, type ViewStyle} from 'react-native'
import {spoken} from './spoken'

export interface SeekBarProps {
  /** Where it stands, 0 to 1. */
  part: number
  /** Takes touches, but does nothing with them. */
  disabled?: boolean | undefined
  /** While a finger moves on it, and when the finger leaves. */
  onSlide(part: number): void
  onRelease(part: number): void
  /** Width of the thumb that `children` draw: its middle follows the finger, and it stays inside. */
  thumb?: number | undefined
  /** It begins on the right. */
  rtl?: boolean | undefined
  style?: StyleProp<ViewStyle>
  /** How it looks. */
  children?: ReactNode
}

/** What a finger does on a bar that shows how far a film has come. It draws nothing itself. */
export function SeekBar({part, disabled, onSlide, onRelease, thumb = 0, rtl, style, children}: SeekBarProps) {
  const [width, setWidth] = useState(0)

  const partAt = ({nativeEvent}: GestureResponderEvent) => {
    const place = (nativeEvent.locationX - thumb / 2) / Math.max(1, width - thumb)
    return Math.max(0, Math.min(1, rtl ? 1 - place : place))
  }
  const tell = (listener: (part: number) => void) => (event: GestureResponderEvent) => {
    if (!disabled) listener(partAt(event))
  }
  return (
    <View
      accessible
      role="slider"
      aria-label={spoken('position')}
      aria-disabled={disabled}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(part * 100)}
      onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={tell(onSlide)}
      onResponderMove={tell(onSlide)}
      onResponderRelease={tell(onRelease)}
      onResponderTerminate={tell(onRelease)}
      style={style}
    >
      {/* A touch on what it holds would be measured from there. */}
      <View pointerEvents="none">{children}</View>
    </View>
  )
}
