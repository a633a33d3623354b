import {getPickerSelection, hasColumns, type PickerItem, type PickerState} from '@app/ui/getPickerSelection'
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
export function usePickerSelection(data: PickData, initValue: readonly unknown[] = [], columnCount = 1) {
  const [values, setValues] = useState(initValue)
  /** Selected values, including changes that aren't rendered yet, because several wheels may turn at the same time. */
  const latestValues = useRef(values)
  const renderedSelection = getPickerSelection<unknown>(data, values)

  /** Returns the selected values after the user has turned a wheel to `pickedValue`. */
  function getNewValues(column: number, pickedValue: unknown): readonly unknown[] {
    const latestSelection = getPickerSelection<unknown>(data, latestValues.current)
    if (hasColumns<unknown>(data))
      return latestSelection.values.map((value, index) => (index === column ? pickedValue : value))

    // In a tree, the rows of a column belong to the values picked before it. If the user has just changed the country,
    // for example, a city wheel that is still turning reports a city of the previous country, which is ignored.
    const renderedParents = renderedSelection.values.slice(0, column)
    const hasNewParents = renderedParents.some((value, index) => value !== latestSelection.values[index])
    return hasNewParents ? latestValues.current : [...renderedParents, pickedValue]
  }
  /** Selects a row and returns the new result. */
  function pick(column: number, row: number): PickResult {
    const pickedValue = renderedSelection.columns[column]?.[row]?.value
    latestValues.current = getNewValues(column, pickedValue)
    setValues(latestValues.current)
    return getResult(getPickerSelection<unknown>(data, latestValues.current), columnCount)
  }
  return {
    columns: renderedSelection.columns.slice(0, columnCount),
    rows: renderedSelection.rows,
    hasIndependentColumns: hasColumns<unknown>(data),
    result: getResult(renderedSelection, columnCount),
    pick,
  }
}

const getResult = ({columns, rows}: PickerState<unknown>, columnCount: number): PickResult =>
  Array.from({length: columnCount}, (_, column) => {
    const selectedItem = columns[column]?.[rows[column] ?? 0]
    const {children: _children, ...result} = {...selectedItem}
    return result
  })
