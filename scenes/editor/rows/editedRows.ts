/** Condition or action in a list that is being edited. */
export interface Row {
  renderKey?: string
}

/** Returns the key that identifies a row while its list is being edited. */
export const getRowKey = (row: Row): string => row.renderKey ?? ''

export const withoutRows = <R extends Row>(rows: readonly R[], keys: readonly string[]): R[] =>
  rows.filter(row => !keys.includes(getRowKey(row)))

/** Adds a tapped row's key to the selection, or removes it if the row was already selected. */
export const toggleKey = (chosen: readonly string[], key: string): string[] =>
  chosen.includes(key) ? chosen.filter(other => other !== key) : [...chosen, key]

/** Whether a list contains the row that an item belongs to. */
export const hasRow = (rows: readonly Row[], item: Row): boolean => rows.some(row => getRowKey(row) === getRowKey(item))

/**
 * Merges an item returned by another screen into the row with the same key, or appends it if it's new. Ignores it if the
 * row has been deleted in the meantime.
 */
export function mergeRowResult<R extends Row>(rows: R[], item: R, isNew: boolean): R[] {
  if (hasRow(rows, item)) return rows.map(row => (getRowKey(row) === getRowKey(item) ? {...row, ...item} : row))
  return isNew ? [...rows, item] : rows
}
