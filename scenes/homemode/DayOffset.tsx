import {Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {endsNextDay, type TimeRange} from './weekPlan'

/** Label that tells on which day a range ends: "+1 day" for the day after it began, otherwise "0 day". */
export function DayOffset({range}: {range: TimeRange}) {
  const {colors} = usePluginTheme()
  const isNextDay = endsNextDay(range)
  return (
    <Text size={12} color={isNextDay ? colors.c10 : colors.c41}>
      {t(isNextDay ? 'smart_scene_settings_period_1day' : 'smart_scene_settings_period_0day')}
    </Text>
  )
}
