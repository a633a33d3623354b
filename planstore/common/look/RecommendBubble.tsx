import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import Svg, {Path} from '@app/ui/vector'
import {type ReactNode, useState} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

/** Horizontal start and end of the bubble's tip. By default, the tip is narrow. */
interface TipPlace {
  start: number
  end: number
}

interface RecommendBubbleProps {
  children: ReactNode
  maxWidth?: number
  tip?: TipPlace | undefined
  style?: StyleProp<ViewStyle>
}

/** Height of the tip that points up. */
const TIP = 8

/**
 * Returns the SVG path of a bubble with the given size, or an empty string if it's too small. By default, the tip is
 * near the start.
 */
export function bubbleOutline(
  width: number,
  height: number,
  {start, end}: TipPlace = {start: width * 0.15, end: width * 0.175},
): string {
  const body = height - TIP
  if (width <= 0 || body <= 0) return ''
  const round = Math.max(body / 2, 1)
  let left = Math.max(start, round + 1)
  let right = Math.min(end, width - round - 1)
  if (right - left < 4) {
    left = Math.max(round + 1, width / 2 - 6)
    right = Math.min(width - round - 1, width / 2 + 6)
  }
  const tip = Math.min(Math.max((start + end) / 2, left + 2), right - 2)
  const middle = TIP + body / 2
  const arc = (x: number, y: number) => `A${round} ${round} 0 0 1 ${x} ${y}`
  return `M${round} ${TIP}L${left} ${TIP}L${tip} 0L${right} ${TIP}L${width - round} ${TIP}${arc(width, middle)}${arc(width - round, height)}L${round} ${height}${arc(0, middle)}${arc(round, TIP)}Z`
}

/** Speech bubble with a remark about the element above it. */
export function RecommendBubble({children, maxWidth, tip, style}: RecommendBubbleProps) {
  const {colors, isRTL} = usePluginTheme()
  const [{width, height}, setSize] = useState({width: 0, height: 0})
  const outline = bubbleOutline(width, height, tip)
  return (
    <View
      onLayout={({nativeEvent: {layout}}) => {
        if (layout.width !== width || layout.height !== height) setSize(layout)
      }}
      style={[styles.bubble, {maxWidth}, style]}
    >
      {outline !== '' && (
        <Svg
          width={width}
          height={height}
          viewBox={`0 0 ${width} ${height}`}
          style={[styles.outline, isRTL && styles.mirrored]}
        >
          <Path d={outline} fill={colors.c80_10} stroke={colors.c80_30} strokeWidth={1} strokeLinejoin="miter" />
        </Svg>
      )}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: TIP + 3,
    paddingHorizontal: 10,
    paddingBottom: 3,
    gap: 4,
  },
  outline: {position: 'absolute', top: 0, left: 0, pointerEvents: 'none'},
  mirrored: {transform: [{scaleX: -1}]},
})
