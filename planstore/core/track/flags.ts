/** Whether a camera is shared, as records write it; nothing unless the caller knows. */
export const sharedFlag = (isShared: unknown): '1' | '0' | undefined =>
  typeof isShared === 'boolean' ? (isShared ? '1' : '0') : undefined

/** Fields that hold nothing are left out. */
export const given = (record: object): Record<string, unknown> =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined))
