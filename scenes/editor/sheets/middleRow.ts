/**
 * Returns the row with the same label in the middle of a wheel that repeats its labels, so that it can be turned both
 * ways. Without repetition, the row stays the same.
 */
export function middleRow(texts: readonly string[], row: number): number {
  const run = texts.indexOf(texts[0] ?? '', 1)
  if (run < 1) return row
  return Math.floor(texts.length / run / 2) * run + (row % run)
}
