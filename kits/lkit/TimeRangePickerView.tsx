import {DirectedView} from '@app/ui/DirectedView'
import {type ReactNode, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {JointMark} from './JointMark'
import {useLTheme} from './LProvider'
import {LText} from './LText'
import {PickerBand} from './PickerBand'
import {TimeWheels} from './TimeWheels'
import {timeColumns, twoDigits} from './timeColumns'
import {usePicks} from './usePicks'

export interface TimeRangePickerViewProps {
  /** Start hour, start minute, end hour, end minute. */
  selectedIndex: readonly number[]
  use12Hours?: boolean | undefined
  /** Captions under the times. */
  startTimeText?: string | undefined
  endTimeText?: string | undefined
  /** Caption above the end time. */
  endTimeExplainText?: ReactNode
  /** Whether the start time is on the right. Hours always stay to the left of the minutes. */
  isRTL?: boolean | undefined
  /** Called with all four values and the index of the wheel that moved. */
  onChange(values: number[], column: number): void
}

/** Picker for a start and an end time, with both shown above the wheels. The end may be before the start. */
export function TimeRangePickerView({
  selectedIndex,
  use12Hours = false,
  startTimeText,
  endTimeText,
  endTimeExplainText,
  isRTL = false,
  onChange,
}: TimeRangePickerViewProps) {
  const [columns] = useState(() => timeColumns('hm', use12Hours))
  const [picks, pick] = usePicks(selectedIndex)

  const wheels = (first: number, label?: string) => (
    <DirectedView rtl={false} style={styles.wheels}>
      <TimeWheels
        columns={columns}
        values={picks.slice(first, first + 2)}
        height={HEIGHT}
        label={label}
        onPick={(column, value) => onChange(pick(first + column, value), first + column)}
      />
    </DirectedView>
  )
  return (
    <DirectedView rtl={isRTL}>
      <View style={styles.readOut}>
        <TimeItem hour={picks[0]} minute={picks[1]} below={startTimeText} />
        <View style={styles.joint}>
          <JointMark mark="-" width={33} />
        </View>
        <TimeItem hour={picks[2]} minute={picks[3]} above={endTimeExplainText} below={endTimeText} />
      </View>
      <PickerBand height={HEIGHT}>
        {wheels(0, startTimeText)}
        <JointMark mark="-" lineHeight={30} />
        {wheels(2, endTimeText)}
      </PickerBand>
    </DirectedView>
  )
}

interface TimeItemProps {
  hour?: number | undefined
  minute?: number | undefined
  above?: ReactNode
  below?: string | undefined
}

function TimeItem({hour = 0, minute = 0, above = '', below}: TimeItemProps) {
  const {c40, c41} = useLTheme()
  const caption = (text: ReactNode) =>
    typeof text === 'string' ? (
      <LText size={12} color={c41} style={styles.caption}>
        {text}
      </LText>
    ) : (
      text
    )
  return (
    <View style={styles.item}>
      <View style={styles.above}>{caption(above)}</View>
      <DirectedView rtl={false}>
        <LText size={23} color={c40} style={styles.time}>{`${twoDigits(hour)}:${twoDigits(minute)}`}</LText>
      </DirectedView>
      {caption(below)}
    </View>
  )
}

const HEIGHT = 180

const styles = StyleSheet.create({
  readOut: {flexDirection: 'row', alignItems: 'center', marginBottom: 35},
  // Aligns the dash with the times, which have more space below than above.
  joint: {marginBottom: 8},
  item: {flex: 1, alignItems: 'center'},
  above: {minHeight: 15, justifyContent: 'flex-end'},
  caption: {lineHeight: 15, fontWeight: '500', textAlign: 'center'},
  time: {marginTop: 12, marginBottom: 20, lineHeight: 32, fontWeight: 'bold'},
  wheels: {flex: 1, flexDirection: 'row', alignItems: 'center'},
})
