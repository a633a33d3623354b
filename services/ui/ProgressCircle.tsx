import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import Svg, {Path} from '@app/ui/vector'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {clampPercent, type ProgressProps} from './ProgressBar'

interface ProgressCircleProps extends ProgressProps {
  size?: number
  /** Content in the middle of the circle. */
  children?: ReactNode
}

/** Circle with a radius of 45, drawn clockwise from the top as two half circles. */
const circlePath = 'M50 5a45 45 0 1 1 0 90a45 45 0 1 1 0 -90'
const CIRCUMFERENCE = 2 * Math.PI * 45

export function ProgressCircle({percent = 0, color, size = 60, style, children}: ProgressCircleProps) {
  const {colors} = usePluginTheme()
  const done = clampPercent(percent)
  const doneLength = (done / 100) * CIRCUMFERENCE
  const line = {d: circlePath, fill: 'none', strokeWidth: 8}
  return (
    <View role="progressbar" aria-valuenow={done} style={[styles.box, {width: size, height: size}, style]}>
      <Svg viewBox="0 0 100 100" width={size} height={size} style={StyleSheet.absoluteFill}>
        <Path {...line} stroke={colors.c113} />
        <Path {...line} stroke={color ?? colors.c10} strokeDasharray={[doneLength, CIRCUMFERENCE]} />
      </Svg>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({box: {alignItems: 'center', justifyContent: 'center'}})
