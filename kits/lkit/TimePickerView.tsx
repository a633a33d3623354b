import {DirectedView} from '@app/ui/DirectedView'
import {useState} from 'react'
import {PickerBand} from './PickerBand'
import {TimeWheels} from './TimeWheels'
import {timeColumns} from './timeColumns'
import {usePicks} from './usePicks'

export interface TimePickerViewProps {
  /** "hm": hour and minute; "hms": seconds too; any other value shows no wheels. */
  timeMode?: 'hm' | 'hms' | (string & {}) | undefined
  /** Hour, minute and, with "hms", second. */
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
  const [columns] = useState(() => timeColumns(timeMode, use12Hours))
  const [picks, pick] = usePicks(selectedIndex)
  if (columns.length === 0) return null
  return (
    <DirectedView rtl={false}>
      <PickerBand height={250}>
        <TimeWheels
          columns={columns}
          values={picks}
          height={250}
          label={label}
          onPick={(column, value) => onChange(pick(column, value), column)}
        />
      </PickerBand>
    </DirectedView>
  )
}
