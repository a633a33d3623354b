import {type PickerItem, pickerPath} from '@app/ui/pickerPath'
import {useRef, useState} from 'react'

/** Values of any type; further fields travel into the result. */
export type PickItem = Omit<PickerItem<unknown>, 'children'> & {
  children?: readonly PickItem[] | undefined
  [field: string]: unknown
}
/** One entry a column: the chosen record without its children, empty where the path has ended. */
export type PickResult = Record<string, unknown>[]

/** What stands in each column, and what is chosen there. A change puts the columns behind it on their first row. */
export function usePickedPath(data: readonly PickItem[], initValue: readonly unknown[] = [], cols = 1) {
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
  return {
    ...path,
    /** Gives the result that the change leads to. */
    pick(column: number, row: number): PickResult {
      const before = path.chosen.slice(0, column)
      // A wheel that still turns when one before it has changed speaks of rows that are gone.
      if (before.every((value, place) => value === pathOf(newest.current).chosen[place])) {
        newest.current = [...before, path.columns[column]?.[row]?.value]
        setValue(newest.current)
      }
      return pathOf(newest.current).result
    },
  }
}
