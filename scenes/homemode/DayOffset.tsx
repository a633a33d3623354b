import {Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {endsNextDay, type TimeRange} from './weekPlan'

/** Kept from left to right, so that the sign stays in front in every language. */
const PLUS_ONE = '\u2066+1\u2069'

/** Says on which day a range ends: "+1 day" after it began, or "0 day". */
export function DayOffset({range}: {range: TimeRange}) {
  const {colors} = usePluginTheme()
  const isNextDay = endsNextDay(range)
  return (
    <Text size={12} color={isNextDay ? colors.c10 : colors.c41}>
      {`${isNextDay ? PLUS_ONE : '0'} ${t('device_manager_day')}`}
    </Text>
  )
}
