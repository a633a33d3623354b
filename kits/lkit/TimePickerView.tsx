import {DirectedView} from '@app/ui/DirectedView'
import {useState} from 'react'
import {getTimeColumns} from './getTimeColumns'
import {TimeWheels} from './TimeWheels'
import {useWheelSelection} from './useWheelSelection'
import {WheelGroup} from './WheelGroup'

export interface TimePickerViewProps {
  /** "hm" shows hours and minutes, "hms" also seconds. Any other value shows no wheels. */
  timeMode?: 'hm' | 'hms' | (string & {}) | undefined
  /** Selected hour, minute and, with "hms", second. */
  selectedIndex: readonly number[]
  use12Hours?: boolean | undefined
  /** Screen reader label of the wheels. */
  label?: string | undefined
  /** Called with the complete time and the index of the wheel that moved. */
  onChange(values: number[], column: number): void
}

export function TimePickerView({
  timeMode = 'hm',
  selectedIndex,
  use12Hours = false,
  label,
  onChange,
}: TimePickerViewProps) {
  // Built only once, so later changes of `timeMode` and `use12Hours` have no effect.
  const [columns] = useState(() => getTimeColumns(timeMode, use12Hours))
  const [picks, pick] = useWheelSelection(selectedIndex)
  if (columns.length === 0) return null

  function handlePick(column: number, value: number) {
    const newTime = pick(column, value)
    onChange(newTime, column)
  }
  return (
    <DirectedView rtl={false}>
      <WheelGroup height={250}>
        <TimeWheels columns={columns} values={picks} height={250} label={label} onPick={handlePick} />
      </WheelGroup>
    </DirectedView>
  )
}
