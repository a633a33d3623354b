import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

interface PlanPeriodSectionProps {
  /** Start of the period, such as "Starts now". */
  badge: string
  badgeColor?: string
  text: string
  isBold?: boolean
  children: ReactNode
}

/** Plan card below a badge that says when its period starts. */
export function PlanPeriodSection({badge, badgeColor, text, isBold = false, children}: PlanPeriodSectionProps) {
  const {c20, c40, c43} = usePluginTheme().colors
  return (
    <View style={styles.period}>
      <AppText size={12} color={c43} style={[styles.badge, {backgroundColor: badgeColor ?? c20}]}>
        {badge}
      </AppText>
      <AppText size={14} color={c40} style={isBold && styles.bold}>
        {text}
      </AppText>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  period: {gap: 10},
  badge: {alignSelf: 'flex-start', paddingHorizontal: 10, paddingVertical: 4, borderRadius: 12, overflow: 'hidden'},
  bold: {fontWeight: 'bold'},
})
