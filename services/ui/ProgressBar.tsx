import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

export interface ProgressProps {
  /** 0 to 100. */
  percent?: number
  color?: string
  style?: StyleProp<ViewStyle>
}

export const clampPercent = (percent: number) => Math.min(100, Math.max(0, percent))

export function ProgressBar({percent = 0, color, style}: ProgressProps) {
  const {colors} = usePluginTheme()
  const done = clampPercent(percent)
  return (
    <View role="progressbar" aria-valuenow={done} style={[styles.bar, {backgroundColor: colors.c113}, style]}>
      <View style={[styles.done, {width: `${done}%`, backgroundColor: color ?? colors.c10}]} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {height: 4, borderRadius: 2, overflow: 'hidden'},
  done: {height: '100%'},
})
