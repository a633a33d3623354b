/** A record from each value to its key. */
export const transformObj = (record: Record<string, string | number>): Record<string, string> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [value, key]))
