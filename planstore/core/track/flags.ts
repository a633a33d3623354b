/** Formats a flag for analytics events that use "1" and "0". Undefined if the value isn't a boolean. */
export function toOneOrZero(flag: unknown): '1' | '0' | undefined {
  if (typeof flag !== 'boolean') return undefined
  return flag ? '1' : '0'
}

/** Formats a flag for analytics events that use "true" and "false". Undefined if the value is neither. */
export function toTrueOrFalse(flag: unknown): string | undefined {
  const text = String(flag)
  return text === 'true' || text === 'false' ? text : undefined
}
