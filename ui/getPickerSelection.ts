export interface PickerItem<Value = string> {
  label: string
  value: Value
  /** Items of the next column when this one is selected. */
  children?: readonly PickerItem<Value>[] | undefined
}

/** Either a list of columns, or a tree with one column per level. */
export type PickerData<Value = string> = readonly PickerItem<Value>[] | readonly (readonly PickerItem<Value>[])[]

export interface PickerState<Value = string> {
  columns: readonly (readonly PickerItem<Value>[])[]
  /** Index of the selected row in each column. */
  rows: readonly number[]
  /** Value of the selected row in each column. */
  values: readonly Value[]
}

/** Returns the columns and selected rows for a value. Without a match, the first row of a column is selected. */
export function getPickerSelection<Value = string>(
  data: PickerData<Value>,
  wantedValues: readonly Value[],
): PickerState<Value> {
  const columns: (readonly PickerItem<Value>[])[] = []
  const rows: number[] = []
  const values: Value[] = []
  let items = hasColumns(data) ? data[0] : data
  while (items?.length) {
    const wantedValue = wantedValues[columns.length]
    const wantedRow = items.findIndex(item => item.value === wantedValue)
    const row = Math.max(0, wantedRow)
    const selected = items[row] as PickerItem<Value>
    columns.push(items)
    rows.push(row)
    values.push(selected.value)
    items = hasColumns(data) ? data[columns.length] : selected.children
  }
  return {columns, rows, values}
}

/** Whether the data is a list of columns. Otherwise it's a tree. */
export const hasColumns = <Value>(data: PickerData<Value>): data is readonly (readonly PickerItem<Value>[])[] =>
  Array.isArray(data[0])
