import {getPickerSelection, type PickerItem} from '@app/ui/getPickerSelection'
import {useRef, useState} from 'react'

/** Item of a column. Its value can have any type, and additional fields are included in the result. */
export type PickItem = Omit<PickerItem<unknown>, 'children'> & {
  children?: readonly PickItem[] | undefined
  [field: string]: unknown
}
/** Either a tree whose levels are the columns, or a list of independent columns. */
export type PickData = readonly PickItem[] | readonly (readonly PickItem[])[]
/** Selected item of each column, without its children. A column without items has an empty object. */
export type PickResult = Record<string, unknown>[]

/**
 * Returns the columns of a picker and the rows selected in them. In a tree, a new selection resets the following
 * columns to their first row.
 */
export function usePickerSelection(data: PickData, initValue: readonly unknown[] = [], cols = 1) {
  const [value, setValue] = useState(initValue)
  const latestValue = useRef(value)
  const getSelection = (value: readonly unknown[]) => {
    const {columns, rows, value: chosen} = getPickerSelection<unknown>(data, value)
    const result = Array.from({length: cols}, (_, column): Record<string, unknown> => {
      const {children: _next, ...item} = columns[column]?.[rows[column] ?? 0] ?? {}
      return item
    })
    return {columns: columns.slice(0, cols), rows, chosen, result}
  }
  const selection = getSelection(value)
  const hasIndependentColumns = Array.isArray(data[0])
  return {
    ...selection,
    hasIndependentColumns,
    /** Selects a row and returns the new result. */
    pick(column: number, row: number): PickResult {
      const latest = getSelection(latestValue.current).chosen
      const picked = selection.columns[column]?.[row]?.value
      const before = selection.chosen.slice(0, column)
      if (hasIndependentColumns) latestValue.current = latest.map((value, index) => (index === column ? picked : value))
      // Ignore a wheel that was still turning when a column before it changed, because its rows no longer exist.
      else if (before.every((value, index) => value === latest[index])) latestValue.current = [...before, picked]
      setValue(latestValue.current)
      return getSelection(latestValue.current).result
    },
  }
}
