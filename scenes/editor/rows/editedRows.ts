interface Row {
  renderKey?: string
}

/** What a row is known by while its list is edited. */
export const keyOf = (row: Row): string => row.renderKey ?? ''

export const withoutRows = <R extends Row>(rows: readonly R[], keys: readonly string[]): R[] =>
  rows.filter(row => !keys.includes(keyOf(row)))

/** The keys of the chosen rows once one more row was tapped. */
export const toggled = (chosen: readonly string[], key: string): string[] =>
  chosen.includes(key) ? chosen.filter(other => other !== key) : [...chosen, key]

/** A second answer for the same row lands on it again; one for a row that is gone changes nothing. */
export function withAnswer<R extends Row>(rows: readonly R[], item: R, isNew: boolean): R[] | undefined {
  if (!rows.some(row => keyOf(row) === keyOf(item))) return isNew ? [...rows, item] : undefined
  return rows.map(row => (keyOf(row) === keyOf(item) ? {...row, ...item} : row))
}
