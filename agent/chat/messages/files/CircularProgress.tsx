import type {ColorTokens} from '@app/runtime/theme/getColors'
import Svg, {Circle} from '@app/ui/vector'
import {useEffect, useState} from 'react'
import type {Animated} from 'react-native'

export interface CircularProgressProps {
  size?: number
  strokeWidth?: number
  colors: ColorTokens
  /** Progress from 0 to 100. */
  progressAnim: Animated.Value
}

/** A ring that fills clockwise from the top. */
export function CircularProgress({size = 40, strokeWidth = 3, colors, progressAnim}: CircularProgressProps) {
  const [progress, setProgress] = useState(0)
  useEffect(() => {
    const listener = progressAnim.addListener(({value}) => setProgress(value))
    return () => progressAnim.removeListener(listener)
  }, [progressAnim])

  const radius = (size - strokeWidth) / 2
  const length = 2 * Math.PI * radius
  const filledShare = Math.max(0, Math.min(100, progress)) / 100
  const ring = {cx: size / 2, cy: size / 2, r: radius, strokeWidth, fill: 'none'}
  return (
    <Svg
      width={size}
      height={size}
      style={{transform: [{rotate: '-90deg'}], backgroundColor: colors.c43, borderRadius: size / 2}}
    >
      <Circle {...ring} stroke={colors.c64} />
      <Circle
        {...ring}
        stroke={colors.c10}
        strokeLinecap="round"
        strokeDasharray={length}
        strokeDashoffset={length * (1 - filledShare)}
      />
    </Svg>
  )
}
