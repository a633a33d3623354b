import {t} from '@app/runtime/i18n/t'
import type {ColorTokens} from '@app/runtime/theme/getColors'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {findByGrade, type Grade} from '../../core/grades/grades'

type ColorToken = keyof ColorTokens

const badgeColors: Record<Grade, {background: ColorToken; text: ColorToken}> = {
  basic: {background: 'c55', text: 'c213'},
  plus: {background: 'c55', text: 'c214'},
  starter: {background: 'c55', text: 'c211'},
  entry: {background: 'c55', text: 'c202'},
  pro: {background: 'c75', text: 'c215'},
}

interface RenewBadgeProps {
  level: string | undefined
  /** Text color for an unknown grade. */
  color: string
}

/** Badge on a plan's card that says that the plan renews automatically. */
export function RenewBadge({level, color}: RenewBadgeProps) {
  const {colors} = usePluginTheme()
  const gradeColors = findByGrade(badgeColors, level)
  return (
    <AppText
      size={11}
      color={gradeColors ? colors[gradeColors.text] : color}
      style={[styles.badge, gradeColors && {backgroundColor: colors[gradeColors.background]}]}
    >
      {t('service.type.autorenew')}
    </AppText>
  )
}

const styles = StyleSheet.create({
  badge: {alignSelf: 'flex-start', paddingHorizontal: 8, paddingVertical: 2, borderRadius: 10, overflow: 'hidden'},
})
