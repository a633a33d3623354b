/** The same text in the middle run of a wheel that holds its texts several times over; other wheels keep their row. */
export function middleRow(texts: readonly string[], row: number): number {
  const run = texts.indexOf(texts[0] ?? '', 1)
  if (run < 1) return row
  return Math.floor(texts.length / run / 2) * run + (row % run)
}
