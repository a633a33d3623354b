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
