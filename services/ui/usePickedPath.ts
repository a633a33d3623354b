import {type PickerItem, pickerPath} from '@app/ui/pickerPath'
import {useRef, useState} from 'react'

/** Values of any type; further fields travel into the result. */
export type PickItem = Omit<PickerItem<unknown>, 'children'> & {
  children?: readonly PickItem[] | undefined
  [field: string]: unknown
}
/** A tree whose levels are the columns, or the columns themselves: then each is chosen by itself. */
export type PickData = readonly PickItem[] | readonly (readonly PickItem[])[]
/** One entry a column: the chosen record without its children, empty where the path has ended. */
export type PickResult = Record<string, unknown>[]

/** What stands in each column, and what is chosen there. In a tree, a change puts the columns behind it on their first row. */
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
    /** Gives the result that the change leads to. */
    pick(column: number, row: number): PickResult {
      const now = pathOf(newest.current).chosen
      const picked = path.columns[column]?.[row]?.value
      const before = path.chosen.slice(0, column)
      if (areColumns) newest.current = now.map((value, place) => (place === column ? picked : value))
      // A wheel that still turns when one before it has changed speaks of rows that are gone.
      else if (before.every((value, place) => value === now[place])) newest.current = [...before, picked]
      setValue(newest.current)
      return pathOf(newest.current).result
    },
  }
}
