import {Fragment, type ReactNode} from 'react'
import {JointMark} from './JointMark'
import {useLTheme} from './LProvider'
import {LWheelPicker} from './LWheelPicker'
import {PickerBand} from './PickerBand'
import {usePicks} from './usePicks'

export type PickerSelection = number | readonly number[]

export interface NormalPickerViewProps<Selection extends PickerSelection = PickerSelection> {
  /** Labels of a single column, or an array of columns. */
  data: readonly string[] | readonly (readonly string[])[]
  /** Selected row of a single column, or an array with one row per column. */
  selectedIndex?: Selection | undefined
  /** Unit shown beside the selected row of the first column, or an array with one unit per column. */
  unit?: string | readonly string[] | undefined
  unitLeftOffset?: number | undefined
  /** Separator between adjacent columns. */
  jointMark?: ReactNode
  /** Screen reader label of a wheel without a unit. */
  label?: string | undefined
  /**
   * Called for each row that reaches the middle, even while the wheel is still moving, so that a button tapped
   * meanwhile uses the row on display. Passes an array if `selectedIndex` is one, and the index of the column that
   * moved.
   */
  onChange(value: Selection extends number ? number : number[], column: number): void
}

/** One or more picker wheels with the given labels. */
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
        // biome-ignore lint/suspicious/noArrayIndexKey: columns are identified by their position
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
