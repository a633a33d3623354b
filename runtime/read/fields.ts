// Converters for single fields of the server's responses, whatever type they have.

export const text = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : ''

export function number(value: unknown): number | undefined {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined
}

/** Converts a flag, which the server may send as a string. */
export const flag = (value: unknown): boolean => value !== 'false' && value !== 'undefined' && Boolean(value)

/**
 * Whether a flag is clearly true. Use it for "has more pages", where any other truthy value would cause endless
 * requests.
 */
export const isTrue = (value: unknown): boolean => value === true || value === 'true'
