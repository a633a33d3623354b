import {Fragment, type ReactNode} from 'react'
import {JointMark} from './JointMark'
import {useLTheme} from './LProvider'
import {LWheelPicker} from './LWheelPicker'
import {PickerBand} from './PickerBand'
import {usePicks} from './usePicks'

export type PickerSelection = number | readonly number[]

export interface NormalPickerViewProps<Selection extends PickerSelection = PickerSelection> {
  /** The texts of one column, or a list of columns. */
  data: readonly string[] | readonly (readonly string[])[]
  /** The row of the one column, or a list with one row a column. */
  selectedIndex?: Selection | undefined
  /** Shown beside the selected row: of the first column, or a list with one a column. */
  unit?: string | readonly string[] | undefined
  unitLeftOffset?: number | undefined
  /** Stands between neighbouring columns. */
  jointMark?: ReactNode
  /** What a screen reader calls a wheel without a unit. */
  label?: string | undefined
  /** Called with a list when `selectedIndex` is one, and with the column that moved, for each row that comes into the
   * middle: a button pressed while a wheel still turns finds what is shown. */
  onChange(value: Selection extends number ? number : number[], column: number): void
}

/** One or several wheels of the caller's texts. */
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
  const [picks, pick] = usePicks(listOf<number>(selectedIndex ?? 0))
  const columns = Array.isArray(data[0]) ? (data as readonly (readonly string[])[]) : [data as readonly string[]]
  const units = unit === undefined ? [] : listOf<string>(unit)

  function choose(column: number, row: number) {
    const next = pick(column, row)
    const value = typeof selectedIndex === 'object' ? next : next[0]
    onChange(value as Parameters<typeof onChange>[0], column)
  }
  return (
    <PickerBand height={250} inset={20}>
      {columns.map((texts, column) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a column is its place
        <Fragment key={column}>
          {column > 0 && <JointMark mark={jointMark} />}
          <LWheelPicker
            data={texts}
            selectedIndex={picks[column]}
            unit={units[column]}
            unitLeftOffset={unitLeftOffset}
            label={units[column] || label}
            onTurn={row => choose(column, row)}
            itemTextStyle={{color: c40}}
          />
        </Fragment>
      ))}
    </PickerBand>
  )
}

const listOf = <T,>(value: T | readonly T[]): readonly T[] => (Array.isArray(value) ? value : [value as T])
