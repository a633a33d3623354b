/** Neither null nor undefined. */
export const isDefined = <T>(value: T): value is NonNullable<T> => value !== undefined && value !== null

/** Made as a record: no list, and nothing that holds more than its fields show, such as a date. */
export function isPlainObject(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false
  const kind = Object.getPrototypeOf(value)
  return kind === Object.prototype || kind === null
}
