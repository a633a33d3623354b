import {getAriaLabel} from '@app/ui/ariaLabels'
import {Fragment} from 'react'
import type {TimeColumn} from './getTimeColumns'
import {useLTheme} from './LProvider'
import {LWheelPicker} from './LWheelPicker'
import {WheelSeparator} from './WheelSeparator'

export interface TimeWheelsProps {
  columns: readonly TimeColumn[]
  values: readonly number[]
  height: number
  /** Screen reader label of the time, placed before the name of each wheel. */
  label?: string | undefined
  onPick(column: number, value: number): void
}

/** Picker wheels for a single time, with colons between them. */
export function TimeWheels({columns, values, height, label, onPick}: TimeWheelsProps) {
  const {c40} = useLTheme()
  const wheelNames = [getAriaLabel('hours'), getAriaLabel('minutes'), getAriaLabel('seconds')]
  return columns.map((column, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: columns are identified by their position
    <Fragment key={index}>
      {index > 0 && <WheelSeparator mark=":" />}
      <LWheelPicker
        data={column.texts}
        selectedIndex={column.rowOf(values[index] ?? 0)}
        height={height}
        label={[label, wheelNames[index]].filter(Boolean).join(', ')}
        onTurn={row => onPick(index, column.valueAt(row))}
        itemTextStyle={{color: c40, fontSize: 19}}
      />
    </Fragment>
  ))
}
