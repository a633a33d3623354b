/** Converts each value of an object. */
export const mapValues = <T, R>(record: Record<string, T>, convert: (value: T) => R): Record<string, R> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, convert(value)]))
