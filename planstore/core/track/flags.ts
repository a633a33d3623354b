/** Formats the sharing state of a camera for analytics events. */
export const toOneOrZero = (isShared: unknown): '1' | '0' | undefined =>
  typeof isShared === 'boolean' ? (isShared ? '1' : '0') : undefined

/** Removes undefined fields. */
export const omitUndefined = (record: object): Record<string, unknown> =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined))
