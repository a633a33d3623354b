import {session} from '@app/runtime/session'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {TouchableView} from './TouchableView'

export interface DaysSelectButtonProps {
  /** Selected days, from 1 for Monday to 7 for Sunday. */
  selectDayList?: readonly number[]
  onSelect?: (label: string, day: number) => void
  active_color?: string
  defalut_color?: string
}

const MONDAY = Date.UTC(2024, 0, 1)
const DAY_MS = 86_400_000

/** Returns the short names of the weekdays in the app's language, as the phone formats them. */
function getDayNames(language: string): string[] {
  const locale = language.replace('_', '-') || 'en'
  return Array.from({length: 7}, (_, day) =>
    new Date(MONDAY + day * DAY_MS).toLocaleDateString(locale, {weekday: 'short', timeZone: 'UTC'}),
  )
}

/** Round buttons for the days of the week. The parent controls the selection. */
export function DaysSelectButton({selectDayList = [], onSelect, active_color, defalut_color}: DaysSelectButtonProps) {
  const {colors} = usePluginTheme()
  const selectedColor = active_color || colors.c10
  const defaultColor = defalut_color || colors.c42
  return (
    <View style={styles.row}>
      {getDayNames(session.lang).map((label, index) => {
        const day = index + 1
        const isSelected = selectDayList.includes(day)
        return (
          <TouchableView
            key={label}
            throttle={false}
            elementId="vas_days_select_button_1fcc44"
            aria-selected={isSelected}
            onPress={() => onSelect?.(label, day)}
            style={[styles.day, {backgroundColor: isSelected ? selectedColor : defaultColor}]}
          >
            <AppText size={14} numberOfLines={1} adjustsFontSizeToFit color={colors.c43}>
              {label}
            </AppText>
          </TouchableView>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'space-between', marginTop: 10},
  day: {width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 18},
})
