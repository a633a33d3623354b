import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import Svg, {Path} from '@app/ui/vector'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import type {ProgressProps} from './ProgressBar'

interface ProgressCircleProps extends ProgressProps {
  size?: number
  /** Content in the middle of the circle. */
  children?: ReactNode
}

const RADIUS = 45
const CIRCUMFERENCE = 2 * Math.PI * RADIUS
const circle = `M50 ${50 - RADIUS}a${RADIUS} ${RADIUS} 0 1 1 0 ${2 * RADIUS}a${RADIUS} ${RADIUS} 0 1 1 0 ${-2 * RADIUS}`

export function ProgressCircle({percent = 0, color, size = 60, style, children}: ProgressCircleProps) {
  const {colors} = usePluginTheme()
  const done = Math.min(100, Math.max(0, percent))
  const line = {d: circle, fill: 'none', strokeWidth: 8}
  return (
    <View role="progressbar" aria-valuenow={done} style={[styles.box, {width: size, height: size}, style]}>
      <Svg viewBox="0 0 100 100" width={size} height={size} style={StyleSheet.absoluteFill}>
        <Path {...line} stroke={colors.c113} />
        <Path {...line} stroke={color ?? colors.c10} strokeDasharray={[(done / 100) * CIRCUMFERENCE, CIRCUMFERENCE]} />
      </Svg>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({box: {alignItems: 'center', justifyContent: 'center'}})
