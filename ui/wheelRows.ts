/** Returns the index of the row in the middle of a wheel that is scrolled to `offset`. */
export const getRowAt = (offset: number, itemHeight: number, count: number): number =>
  Math.max(0, Math.min(count - 1, Math.round(offset / itemHeight)))

/** Creates a wheel column that contains its values three times, so that it can be scrolled past either end. */
export function createEndlessColumn(texts: readonly string[]) {
  const count = texts.length
  return {
    texts: [...texts, ...texts, ...texts],
    /** Returns the index of a value's row in the middle copy. */
    rowOf: (value: number): number => value + count,
    valueAt: (row: number): number => row % count,
  }
}
