/*
 * Puts a check mark icon and a heading side by side in one row, in theme colors that the caller
 * can override only for the icon's circle.
 */
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {PlanIcon} from './PlanIcon'

interface SuccessTitleProps {
  /** Color of the circle behind the check mark. */
  color?: string
  style?: StyleProp<ViewStyle>
  children: string
}

/** Heading of a screen that reports a success. */
export function SuccessTitle({color, style, children}: SuccessTitleProps) {
  // `c80` is just the fallback for `color`, while `c43` stays the icon's second color.
  const {c40, c43, c80} = usePluginTheme().colors
  return (
    <View style={[styles.line, style]}>
      <PlanIcon name="common_checkbox_plus_s" size={25} color={[color ?? c80, c43]} />
      <AppText role="heading" size={23} color={c40} style={styles.text}>
        {children}
      </AppText>
    </View>
  )
}

/**
 * `flexShrink` lets a long title wrap beside the icon.
 */
const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 10},
  text: {flexShrink: 1, fontWeight: 'bold'},
})
