import {type PickerItem, pickerPath} from '@app/ui/pickerPath'
import {useRef, useState} from 'react'

/** Item of a column. Its value can have any type, and additional fields are included in the result. */
export type PickItem = Omit<PickerItem<unknown>, 'children'> & {
  children?: readonly PickItem[] | undefined
  [field: string]: unknown
}
/** Either a tree whose levels are the columns, or a list of independent columns. */
export type PickData = readonly PickItem[] | readonly (readonly PickItem[])[]
/** Selected item of each column, without its children. Columns after the end of the path contain an empty object. */
export type PickResult = Record<string, unknown>[]

/**
 * Returns the columns of a picker and the rows selected in them. In a tree, a new selection resets the following
 * columns to their first row.
 */
export function usePickedPath(data: PickData, initValue: readonly unknown[] = [], cols = 1) {
  const [value, setValue] = useState(initValue)
  const newest = useRef(value)
  const pathOf = (value: readonly unknown[]) => {
    const {columns, rows, value: chosen} = pickerPath<unknown>(data, value)
    const result = Array.from({length: cols}, (_, column): Record<string, unknown> => {
      const {children: _next, ...item} = columns[column]?.[rows[column] ?? 0] ?? {}
      return item
    })
    return {columns: columns.slice(0, cols), rows, chosen, result}
  }
  const path = pathOf(value)
  const areColumns = Array.isArray(data[0])
  return {
    ...path,
    areColumns,
    /** Selects a row and returns the new result. */
    pick(column: number, row: number): PickResult {
      const now = pathOf(newest.current).chosen
      const picked = path.columns[column]?.[row]?.value
      const before = path.chosen.slice(0, column)
      if (areColumns) newest.current = now.map((value, place) => (place === column ? picked : value))
      // Ignore a wheel that was still turning when a column before it changed, because its rows no longer exist.
      else if (before.every((value, place) => value === now[place])) newest.current = [...before, picked]
      setValue(newest.current)
      return pathOf(newest.current).result
    },
  }
}
