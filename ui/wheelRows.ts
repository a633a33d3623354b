/** The row in the middle of a wheel that is scrolled to `offset`. */
export const rowAt = (offset: number, itemHeight: number, count: number): number =>
  Math.max(0, Math.min(count - 1, Math.round(offset / itemHeight)))

/** A column of values that can be turned past either end: its texts three times over. */
export function endlessColumn(texts: readonly string[]) {
  const count = texts.length
  return {
    texts: [...texts, ...texts, ...texts],
    /** Value to row: the middle block. */
    rowOf: (value: number): number => value + count,
    valueAt: (row: number): number => row % count,
  }
}
