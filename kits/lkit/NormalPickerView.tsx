import type {ReactNode} from 'react'
import {WheelColumns} from './WheelColumns'

interface OneSelection {
  /** Index of the selected row. */
  selectedIndex?: number | undefined
  /** Called for each row that reaches the middle, even while the wheel still turns. */
  onChange(row: number, column: number): void
}

interface SelectionList {
  /** Index of the selected row in each column. */
  selectedIndex: readonly number[]
  onChange(rows: number[], column: number): void
}

export type NormalPickerViewProps = (OneSelection | SelectionList) & {
  /** Labels of a single column, or an array of columns. */
  data: readonly string[] | readonly (readonly string[])[]
  /** Unit shown beside the selected row of the first column, or an array with one unit per column. */
  unit?: string | readonly string[] | undefined
  unitLeftOffset?: number | undefined
  /** Separator between adjacent columns. */
  jointMark?: ReactNode
  /** Screen reader label of a wheel without a unit. */
  label?: string | undefined
}

/** One or more picker wheels side by side. */
export function NormalPickerView({data, unit, unitLeftOffset, jointMark, label, ...selection}: NormalPickerViewProps) {
  const wheels = {
    columns: hasColumns(data) ? data : [data],
    units: typeof unit === 'string' ? [unit] : unit,
    unitLeftOffset,
    jointMark,
    label,
  }
  if (isList(selection))
    return <WheelColumns {...wheels} rows={selection.selectedIndex} onChange={selection.onChange} />
  return (
    <WheelColumns
      {...wheels}
      rows={[selection.selectedIndex ?? 0]}
      onChange={([row = 0], column) => selection.onChange(row, column)}
    />
  )
}

const hasColumns = (data: NormalPickerViewProps['data']): data is readonly (readonly string[])[] =>
  Array.isArray(data[0])

const isList = (selection: OneSelection | SelectionList): selection is SelectionList =>
  typeof selection.selectedIndex === 'object'
