import {Fragment, type ReactNode} from 'react'
import {useLTheme} from './LProvider'
import {LWheelPicker} from './LWheelPicker'
import {useWheelSelection} from './useWheelSelection'
import {WheelGroup} from './WheelGroup'
import {WheelSeparator} from './WheelSeparator'

export type PickerSelection = number | readonly number[]

export interface NormalPickerViewProps<Selection extends PickerSelection = PickerSelection> {
  /** Labels of a single column, or an array of columns. */
  data: readonly string[] | readonly (readonly string[])[]
  /** Index of the selected row, or an array with one index per column. */
  selectedIndex?: Selection | undefined
  /** Unit shown beside the selected row of the first column, or an array with one unit per column. */
  unit?: string | readonly string[] | undefined
  unitLeftOffset?: number | undefined
  /** Separator between adjacent columns. */
  jointMark?: ReactNode
  /** Screen reader label of a wheel without a unit. */
  label?: string | undefined
  /**
   * Called for each row that reaches the middle, so that a button tapped while the wheel still moves uses the displayed
   * row. `value` is an array if `selectedIndex` is one.
   */
  onChange(value: Selection extends number ? number : number[], column: number): void
}

/** One or more picker wheels side by side. */
export function NormalPickerView<Selection extends PickerSelection = number>({
  data,
  selectedIndex,
  unit,
  unitLeftOffset,
  jointMark,
  label,
  onChange,
}: NormalPickerViewProps<Selection>) {
  const {c40} = useLTheme()
  const [picks, pick] = useWheelSelection(toArray<number>(selectedIndex ?? 0))
  const columns = Array.isArray(data[0]) ? (data as readonly (readonly string[])[]) : [data as readonly string[]]
  const units = unit === undefined ? [] : toArray<string>(unit)

  function handleTurn(column: number, row: number) {
    const next = pick(column, row)
    const value = typeof selectedIndex === 'object' ? next : next[0]
    onChange(value as Parameters<typeof onChange>[0], column)
  }
  return (
    <WheelGroup height={250} inset={20}>
      {columns.map((texts, column) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: columns are identified by their position
        <Fragment key={column}>
          {column > 0 && <WheelSeparator mark={jointMark} />}
          <LWheelPicker
            data={texts}
            selectedIndex={picks[column]}
            unit={units[column]}
            unitLeftOffset={unitLeftOffset}
            label={units[column] || label}
            onTurn={row => handleTurn(column, row)}
            itemTextStyle={{color: c40}}
          />
        </Fragment>
      ))}
    </WheelGroup>
  )
}

const toArray = <T,>(value: T | readonly T[]): readonly T[] => (Array.isArray(value) ? value : [value as T])
