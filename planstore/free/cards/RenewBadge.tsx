import {t} from '@app/runtime/i18n/t'
import type {ColorTokens} from '@app/runtime/theme/getColors'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'

type Token = keyof ColorTokens

/** Background and text, by the grade as the server writes it. */
const looks = new Map<string | undefined, [Token, Token]>([
  ['Basic', ['c55', 'c213']],
  ['Plus', ['c55', 'c214']],
  ['Starter', ['c55', 'c211']],
  ['Entry', ['c55', 'c202']],
  ['Pro', ['c75', 'c215']],
])

/** Says on a plan's card that the plan renews by itself. */
export function RenewBadge({level, color}: {level: string | undefined; color: string}) {
  const {colors} = usePluginTheme()
  const [ground, text] = looks.get(level) ?? []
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
