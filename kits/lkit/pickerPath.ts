export interface PickerItem {
  label: string
  value: string
  /** What the next column offers when this is chosen. */
  children?: readonly PickerItem[] | undefined
}

/** A tree whose levels are columns, or the columns themselves. */
export type PickerData = readonly PickerItem[] | readonly (readonly PickerItem[])[]

export interface PickerPath {
  columns: readonly (readonly PickerItem[])[]
  /** The chosen row of each column. */
  rows: readonly number[]
  value: readonly string[]
}

/** The columns that a value opens. Where it chooses nothing that is offered, the first row counts. */
export function pickerPath(data: PickerData, value: readonly string[]): PickerPath {
  const given = Array.isArray(data[0]) ? (data as readonly (readonly PickerItem[])[]) : undefined
  const columns: (readonly PickerItem[])[] = []
  const rows: number[] = []
  const chosen: string[] = []
  let items = given ? given[0] : (data as readonly PickerItem[])
  while (items?.length) {
    const row = Math.max(
      0,
      items.findIndex(item => item.value === value[columns.length]),
    )
    const item: PickerItem | undefined = items[row]
    columns.push(items)
    rows.push(row)
    chosen.push(item?.value ?? '')
    items = given ? given[columns.length] : item?.children
  }
  return {columns, rows, value: chosen}
}
