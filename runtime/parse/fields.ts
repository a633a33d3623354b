// Converters for fields of server responses, which may arrive as other types.

export const parseString = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : ''

export function parseNumber(value: unknown): number | undefined {
  // `Number` would convert an empty string to 0.
  const isText = typeof value === 'string' && value.trim() !== ''
  if (!isText && typeof value !== 'number') return undefined
  const number = Number(value)
  return Number.isFinite(number) ? number : undefined
}

/** Converts a flag, which the server may send as a string. */
export const parseFlag = (value: unknown): boolean => value !== 'false' && value !== 'undefined' && Boolean(value)

/**
 * Whether a flag is `true` or "true". Use it for "has more pages", where other truthy values would cause endless
 * requests.
 */
export const isTrue = (value: unknown): boolean => value === true || value === 'true'
