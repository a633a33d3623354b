/** Returns the index of the row in the middle of a wheel that is scrolled to `offset`. */
export const rowAt = (offset: number, itemHeight: number, count: number): number =>
  Math.max(0, Math.min(count - 1, Math.round(offset / itemHeight)))

/** Creates a wheel column that can be scrolled past either end, as it contains its values three times. */
export function endlessColumn(texts: readonly string[]) {
  const count = texts.length
  return {
    texts: [...texts, ...texts, ...texts],
    /** Returns the row of a value in the middle copy. */
    rowOf: (value: number): number => value + count,
    valueAt: (row: number): number => row % count,
  }
}
