// Converters for fields of server responses, which may arrive as other types.

export const parseString = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : ''

export function parseNumber(value: unknown): number | undefined {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined
}

/** Converts a flag, which the server may send as a string. */
export const parseFlag = (value: unknown): boolean => value !== 'false' && value !== 'undefined' && Boolean(value)

/**
 * Whether a flag is `true` or "true". Use it for "has more pages", where other truthy values would cause endless
 * requests.
 */
export const isTrue = (value: unknown): boolean => value === true || value === 'true'
