import {Fragment, type ReactNode} from 'react'
import {useLTheme} from './LProvider'
import {LWheelPicker} from './LWheelPicker'
import {useWheelSelection} from './useWheelSelection'
import {WheelGroup} from './WheelGroup'
import {WheelSeparator} from './WheelSeparator'

export interface WheelColumnsProps {
  /** Labels of each column. */
  columns: readonly (readonly string[])[]
  /** Index of the selected row in each column. */
  rows: readonly number[]
  /** Unit shown beside the selected row of each column. */
  units?: readonly string[] | undefined
  unitLeftOffset?: number | undefined
  /** Separator between adjacent columns. */
  jointMark?: ReactNode
  /** Screen reader label of a wheel without a unit. */
  label?: string | undefined
  /**
   * Called for each row that reaches the middle, so that a button tapped while the wheel still moves uses the displayed
   * row.
   */
  onChange(rows: number[], column: number): void
}

/** Picker wheels side by side. */
export function WheelColumns({
  columns,
  rows,
  units = [],
  unitLeftOffset,
  jointMark,
  label,
  onChange,
}: WheelColumnsProps) {
  const {c40} = useLTheme()
  const [picks, pick] = useWheelSelection(rows)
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
            onTurn={row => onChange(pick(column, row), column)}
            itemTextStyle={{color: c40}}
          />
        </Fragment>
      ))}
    </WheelGroup>
  )
}
