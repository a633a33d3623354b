import {Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {StyleSheet, View} from 'react-native'
import {parseLogDay} from './logDates'

export function DayHeader({day}: {day: string}) {
  const {number, month} = parseLogDay(day)
  return (
    <View accessible role="heading" style={styles.day}>
      <Text size={26} style={styles.bold}>
        {number}
      </Text>
      <Text size={13} style={styles.bold}>
        {month && t(month)}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  day: {flexDirection: 'row', alignItems: 'baseline', gap: 6, paddingTop: 12, paddingBottom: 10},
  bold: {fontWeight: 'bold'},
})
