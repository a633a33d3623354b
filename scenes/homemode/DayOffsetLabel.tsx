import {Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {rangeEndsNextDay, type TimeRange} from './weekPlan'

/** Label that shows whether a range ends on the same day ("0 day") or on the next one ("+1 day"). */
export function DayOffsetLabel({range}: {range: TimeRange}) {
  const {colors} = usePluginTheme()
  const isNextDay = rangeEndsNextDay(range)
  return (
    <Text size={12} color={isNextDay ? colors.c10 : colors.c41}>
      {t(isNextDay ? 'smart_scene_settings_period_1day' : 'smart_scene_settings_period_0day')}
    </Text>
  )
}
