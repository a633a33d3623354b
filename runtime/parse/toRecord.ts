/** Returns an object, or parses one from a JSON string. Undefined for anything else. */
export function toRecord(value: unknown): Record<string, unknown> | undefined {
  let record = value
  if (typeof value === 'string') {
    try {
      record = JSON.parse(value)
    } catch {
      return undefined
    }
  }
  return typeof record === 'object' && record !== null && !Array.isArray(record)
    ? (record as Record<string, unknown>)
    : undefined
}
