import {Flex, Text, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {weekdays} from './weekdays'

interface WeekdayPickerProps<D> {
  /** Values that represent the seven days, starting with Sunday. */
  data: readonly D[]
  selectedWeek: readonly D[]
  /** Called with the tapped day. Use `toggleDay` to get the new selection. */
  onPress(day: D): void
  elementId?: string
  style?: StyleProp<ViewStyle>
}

/** Row of seven round buttons with the initials of the days. */
export function WeekdayPicker<D>({
  data,
  selectedWeek,
  onPress,
  elementId = 'custom_selectWeek_08a07d',
  style,
}: WeekdayPickerProps<D>) {
  const {colors} = usePluginTheme()
  return (
    <Flex justify="space-between" style={[styles.row, {backgroundColor: colors.c43}, style]}>
      {weekdays.map(({cron, letterKey, shortKey}, index) => {
        const day = data[index] as D
        const isChosen = selectedWeek.includes(day)
        return (
          <TouchableView
            key={cron}
            role="checkbox"
            aria-checked={isChosen}
            aria-label={t(shortKey)}
            throttle={false}
            elementId={elementId}
            onPress={() => onPress(day)}
            style={[styles.day, {backgroundColor: isChosen ? colors.c10 : colors.c42}]}
          >
            <Text size={15} color={colors.c107} style={styles.letter}>
              {t(letterKey)}
            </Text>
          </TouchableView>
        )
      })}
    </Flex>
  )
}

const styles = StyleSheet.create({
  row: {padding: 15, borderRadius: 15},
  day: {width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center'},
  letter: {fontWeight: 'bold'},
})
