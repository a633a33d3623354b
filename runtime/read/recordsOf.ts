/** The records in a list of the server's. What is no list has none, and an entry that is no record is left out. */
export function recordsOf<T extends object>(list: readonly (T | null | undefined)[] | null | undefined): T[]
export function recordsOf<T extends object>(list: unknown): T[]
export function recordsOf(list: unknown): object[] {
  return Array.isArray(list) ? list.filter(entry => typeof entry === 'object' && entry !== null) : []
}
