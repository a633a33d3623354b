// No plug-in uses this function yet.

/** Swaps the keys and values of an object. */
export const transformObj = (record: Record<string, string | number>): Record<string, string> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [value, key]))
