import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import Svg, {Path} from '@app/ui/vector'
import {type ReactNode, useState} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

/** Horizontal start and end of the bubble's tip. */
interface TipPosition {
  start: number
  end: number
}

interface RecommendBubbleProps {
  children: ReactNode
  maxWidth?: number
  tip?: TipPosition | undefined
  style?: StyleProp<ViewStyle>
}

/** Height of the tip that points up. */
const TIP_HEIGHT = 8

/**
 * Returns the SVG path of a bubble with the given size, or an empty string if it's too small. By default, the tip is
 * near the start.
 */
export function getBubblePath(
  width: number,
  height: number,
  {start, end}: TipPosition = {start: width * 0.15, end: width * 0.175},
): string {
  const body = height - TIP_HEIGHT
  if (width <= 0 || body <= 0) return ''
  const round = Math.max(body / 2, 1)
  let left = Math.max(start, round + 1)
  let right = Math.min(end, width - round - 1)
  if (right - left < 4) {
    left = Math.max(round + 1, width / 2 - 6)
    right = Math.min(width - round - 1, width / 2 + 6)
  }
  const tip = Math.min(Math.max((start + end) / 2, left + 2), right - 2)
  const middle = TIP_HEIGHT + body / 2
  const arc = (x: number, y: number) => `A${round} ${round} 0 0 1 ${x} ${y}`
  return `M${round} ${TIP_HEIGHT}L${left} ${TIP_HEIGHT}L${tip} 0L${right} ${TIP_HEIGHT}L${width - round} ${TIP_HEIGHT}${arc(width, middle)}${arc(width - round, height)}L${round} ${height}${arc(0, middle)}${arc(round, TIP_HEIGHT)}Z`
}

/** Speech bubble with a remark about the element above it. */
export function RecommendBubble({children, maxWidth, tip, style}: RecommendBubbleProps) {
  const {colors, isRTL} = usePluginTheme()
  const [{width, height}, setSize] = useState({width: 0, height: 0})
  const outline = getBubblePath(width, height, tip)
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
    paddingTop: TIP_HEIGHT + 3,
    paddingHorizontal: 10,
    paddingBottom: 3,
    gap: 4,
  },
  outline: {position: 'absolute', top: 0, left: 0, pointerEvents: 'none'},
  mirrored: {transform: [{scaleX: -1}]},
})
