import {spoken} from '@app/ui/spoken'
import {Fragment} from 'react'
import {JointMark} from './JointMark'
import {useLTheme} from './LProvider'
import {LWheelPicker} from './LWheelPicker'
import type {TimeColumn} from './timeColumns'

export interface TimeWheelsProps {
  columns: readonly TimeColumn[]
  values: readonly number[]
  height: number
  /** Screen reader label of the time, placed before the name of each wheel. */
  label?: string | undefined
  onPick(column: number, value: number): void
}

const names = () => [spoken('hours'), spoken('minutes'), spoken('seconds')]

/** Picker wheels for a single time, with colons between them. */
export function TimeWheels({columns, values, height, label, onPick}: TimeWheelsProps) {
  const {c40} = useLTheme()
  return columns.map((column, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: columns are identified by their position
    <Fragment key={place}>
      {place > 0 && <JointMark mark=":" />}
      <LWheelPicker
        data={column.texts}
        selectedIndex={column.rowOf(values[place] ?? 0)}
        height={height}
        label={[label, names()[place]].filter(Boolean).join(', ')}
        onTurn={row => onPick(place, column.valueAt(row))}
        itemTextStyle={{color: c40, fontSize: 19}}
      />
    </Fragment>
  ))
}
