import {DirectedView} from '@app/ui/DirectedView'
import {TextOrElement} from '@app/ui/TextOrElement'
import {type ReactNode, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {getTimeColumns, padZero} from './getTimeColumns'
import {useLTheme} from './LProvider'
import {LText} from './LText'
import {TimeWheels} from './TimeWheels'
import {useWheelSelection} from './useWheelSelection'
import {WheelGroup} from './WheelGroup'
import {WheelSeparator} from './WheelSeparator'

export interface TimeRangePickerViewProps {
  /** Selected start hour, start minute, end hour and end minute, in this order. */
  selectedIndex: readonly number[]
  use12Hours?: boolean | undefined
  /** Captions below the start and end times. */
  startTimeText?: string | undefined
  endTimeText?: string | undefined
  /** Caption above the end time. */
  endTimeExplainText?: ReactNode
  /** Whether the start time is on the right. Hours always stay to the left of the minutes. */
  isRTL?: boolean | undefined
  /** Called with all four values and the index of the wheel that moved. */
  onChange(values: number[], column: number): void
}

/** Picker for a time range, with both times shown above the wheels. The range may extend past midnight. */
export function TimeRangePickerView({
  selectedIndex,
  use12Hours = false,
  startTimeText,
  endTimeText,
  endTimeExplainText,
  isRTL = false,
  onChange,
}: TimeRangePickerViewProps) {
  // Built only once, so a later change of `use12Hours` has no effect.
  const [columns] = useState(() => getTimeColumns('hm', use12Hours))
  const [picks, pick] = useWheelSelection(selectedIndex)
  const [startHour, startMinute, endHour, endMinute] = picks

  function handlePick(column: number, value: number) {
    const newTimes = pick(column, value)
    onChange(newTimes, column)
  }
  return (
    <DirectedView rtl={isRTL}>
      <View style={styles.selectedTimes}>
        <TimeItem hour={startHour} minute={startMinute} bottomCaption={startTimeText} />
        <View style={styles.separator}>
          <WheelSeparator mark="-" width={33} />
        </View>
        <TimeItem hour={endHour} minute={endMinute} topCaption={endTimeExplainText} bottomCaption={endTimeText} />
      </View>
      <WheelGroup height={HEIGHT}>
        <DirectedView rtl={false} style={styles.wheels}>
          <TimeWheels
            columns={columns}
            values={picks.slice(0, 2)}
            height={HEIGHT}
            label={startTimeText}
            onPick={handlePick}
          />
        </DirectedView>
        <WheelSeparator mark="-" lineHeight={30} />
        <DirectedView rtl={false} style={styles.wheels}>
          <TimeWheels
            columns={columns}
            values={picks.slice(2)}
            height={HEIGHT}
            label={endTimeText}
            onPick={(column, value) => handlePick(2 + column, value)}
          />
        </DirectedView>
      </WheelGroup>
    </DirectedView>
  )
}

interface TimeItemProps {
  hour?: number | undefined
  minute?: number | undefined
  topCaption?: ReactNode
  bottomCaption?: string | undefined
}

function TimeItem({hour = 0, minute = 0, topCaption = '', bottomCaption}: TimeItemProps) {
  const {c40} = useLTheme()
  return (
    <View style={styles.item}>
      <View style={styles.above}>
        <Caption text={topCaption} />
      </View>
      <DirectedView rtl={false}>
        <LText size={23} color={c40} style={styles.time}>{`${padZero(hour)}:${padZero(minute)}`}</LText>
      </DirectedView>
      <Caption text={bottomCaption} />
    </View>
  )
}

function Caption({text}: {text: ReactNode}) {
  const {c41} = useLTheme()
  return (
    <TextOrElement size={12} color={c41} style={styles.caption}>
      {text}
    </TextOrElement>
  )
}

const HEIGHT = 180

const styles = StyleSheet.create({
  selectedTimes: {flexDirection: 'row', alignItems: 'center', marginBottom: 35},
  // Aligns the dash with the times, which have more space below than above.
  separator: {marginBottom: 8},
  item: {flex: 1, alignItems: 'center'},
  above: {minHeight: 15, justifyContent: 'flex-end'},
  caption: {lineHeight: 15, fontWeight: '500', textAlign: 'center'},
  time: {marginTop: 12, marginBottom: 20, lineHeight: 32, fontWeight: 'bold'},
  wheels: {flex: 1, flexDirection: 'row', alignItems: 'center'},
})
