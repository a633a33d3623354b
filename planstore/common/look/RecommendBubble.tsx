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

/** Minimum horizontal distance of the tip's peak from its start and from its end. */
const MIN_PEAK_DISTANCE = 2
/** With less room than this at its position, the tip moves to the center of the bubble. */
const MIN_TIP_WIDTH = 2 * MIN_PEAK_DISTANCE
const CENTERED_TIP_WIDTH = 12

/**
 * Returns the SVG path of a bubble with the given size, or an empty string if it's too small. By default, the tip is
 * near the start.
 */
export function getBubblePath(
  width: number,
  height: number,
  tip: TipPosition = {start: width * 0.15, end: width * 0.175},
): string {
  const bodyHeight = height - TIP_HEIGHT
  if (width <= 0 || bodyHeight <= 0) return ''
  const radius = Math.max(bodyHeight / 2, 1)
  const middle = TIP_HEIGHT + bodyHeight / 2
  const {start, peak, end} = fitTip(tip, width, radius)
  const arcTo = (x: number, y: number) => `A${radius} ${radius} 0 0 1 ${x} ${y}`
  return [
    // Upper edge with the tip.
    `M${radius} ${TIP_HEIGHT}`,
    `L${start} ${TIP_HEIGHT}`,
    `L${peak} 0`,
    `L${end} ${TIP_HEIGHT}`,
    `L${width - radius} ${TIP_HEIGHT}`,
    // Right end.
    arcTo(width, middle),
    arcTo(width - radius, height),
    // Lower edge.
    `L${radius} ${height}`,
    // Left end.
    arcTo(0, middle),
    arcTo(radius, TIP_HEIGHT),
    'Z',
  ].join('')
}

/** Keeps the tip off the rounded ends of the bubble, or centers it if there is no room for it at its position. */
function fitTip(tip: TipPosition, width: number, radius: number) {
  const firstX = radius + 1
  const lastX = width - radius - 1
  let start = Math.max(tip.start, firstX)
  let end = Math.min(tip.end, lastX)
  if (end - start < MIN_TIP_WIDTH) {
    start = Math.max(firstX, (width - CENTERED_TIP_WIDTH) / 2)
    end = Math.min(lastX, (width + CENTERED_TIP_WIDTH) / 2)
  }
  // The peak is where the middle of the tip was wanted, as far as its new position allows.
  const wantedPeak = (tip.start + tip.end) / 2
  const peak = Math.min(Math.max(wantedPeak, start + MIN_PEAK_DISTANCE), end - MIN_PEAK_DISTANCE)
  return {start, peak, end}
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
