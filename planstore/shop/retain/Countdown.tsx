import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useCountDown} from '@app/runtime/utils/useCountDown'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {clockText} from './offerWindow'

/** Badge with the remaining time of an offer. Renders nothing once the offer has expired. */
export function Countdown({until}: {until: number}) {
  const {colors} = usePluginTheme()
  const [left] = useCountDown({targetDate: until})
  const seconds = Math.floor(left / 1000)
  if (seconds <= 0) return null
  return (
    <AppText size={12} color={colors.c43} style={[styles.badge, {backgroundColor: colors.c32}]}>
      {`${t('vasGoods:cs_package_duration')} ${clockText(seconds)}`}
    </AppText>
  )
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -10,
    end: 0,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    overflow: 'hidden',
    fontVariant: ['tabular-nums'],
  },
})
