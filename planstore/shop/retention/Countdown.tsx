import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useCountDown} from '@app/runtime/utils/useCountDown'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {formatClock} from './formatClock'

/** Badge with the remaining time of an offer. Renders nothing once the offer has expired. */
export function Countdown({expiresAt}: {expiresAt: number}) {
  const {colors} = usePluginTheme()
  const [left] = useCountDown({targetDate: expiresAt})
  const seconds = Math.floor(left / 1000)
  if (seconds <= 0) return null
  return (
    <AppText size={12} color={colors.c43} style={[styles.badge, {backgroundColor: colors.c32}]}>
      {`${t('vasGoods:cs_package_duration')} ${formatClock(seconds)}`}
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
