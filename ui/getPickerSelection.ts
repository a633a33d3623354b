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
  value: readonly Value[]
}

/** Returns the columns and selected rows for a value. Without a match, the first row of a column is selected. */
export function getPickerSelection<Value = string>(
  data: PickerData<Value>,
  value: readonly Value[],
): PickerState<Value> {
  const given = Array.isArray(data[0]) ? (data as readonly (readonly PickerItem<Value>[])[]) : undefined
  const columns: (readonly PickerItem<Value>[])[] = []
  const rows: number[] = []
  const chosen: Value[] = []
  let items = given ? given[0] : (data as readonly PickerItem<Value>[])
  while (items?.length) {
    const wanted = value[columns.length]
    const row = Math.max(
      0,
      items.findIndex(item => item.value === wanted),
    )
    const item = items[row] as PickerItem<Value>
    columns.push(items)
    rows.push(row)
    chosen.push(item.value)
    items = given ? given[columns.length] : item.children
  }
  return {columns, rows, value: chosen}
}
