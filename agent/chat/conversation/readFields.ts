/** The server's numbers and missing fields as text. */
export const textOf = (value: unknown): string => (typeof value === 'object' ? '' : String(value ?? ''))

/** What should be a list, without gaps; anything else is empty. */
export const listOf = <T>(value: unknown): readonly T[] =>
  Array.isArray(value) ? value.filter(entry => entry !== null && entry !== undefined) : []
