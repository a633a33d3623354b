// Single fields of the server's records, whatever type they have come as.

export const text = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : ''

export function number(value: unknown): number | undefined {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined
}

/** Some flags come as texts. */
export const flag = (value: unknown): boolean => value !== 'false' && value !== 'undefined' && Boolean(value)

/** A plain yes. Whoever took anything else for "there are more" would ask for them again and again. */
export const isTrue = (value: unknown): boolean => value === true || value === 'true'
