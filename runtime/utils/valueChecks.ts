/** Whether a value is neither null nor undefined. */
export const isDefined = <T>(value: T): value is NonNullable<T> => value !== undefined && value !== null

/** Whether a value is a plain object, not an array or a class instance such as a date. */
export function isPlainObject(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false
  const kind = Object.getPrototypeOf(value)
  return kind === Object.prototype || kind === null
}
