import {t} from '@app/runtime/i18n/t'
import type {ColorTokens} from '@app/runtime/theme/getColors'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {findByGrade, type Grade} from '../../core/grades/grades'

type ColorToken = keyof ColorTokens

/** Background and text color for each grade. */
const badgeColors: Record<Grade, [ColorToken, ColorToken]> = {
  basic: ['c55', 'c213'],
  plus: ['c55', 'c214'],
  starter: ['c55', 'c211'],
  entry: ['c55', 'c202'],
  pro: ['c75', 'c215'],
}

/** Badge on a plan's card that says that the plan renews automatically. */
export function RenewBadge({level, color}: {level: string | undefined; color: string}) {
  const {colors} = usePluginTheme()
  const [ground, text] = findByGrade(badgeColors, level) ?? []
  return (
    <AppText
      size={11}
      color={text ? colors[text] : color}
      style={[styles.badge, ground && {backgroundColor: colors[ground]}]}
    >
      {t('service.type.autorenew')}
    </AppText>
  )
}

const styles = StyleSheet.create({
  badge: {alignSelf: 'flex-start', paddingHorizontal: 8, paddingVertical: 2, borderRadius: 10, overflow: 'hidden'},
})
