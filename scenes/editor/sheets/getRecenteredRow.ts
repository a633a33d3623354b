/**
 * Returns the row near the middle that has the same label, so that the wheel can be turned far in both directions. If
 * the labels don't repeat, returns `row`.
 */
export function getRecenteredRow(texts: readonly string[], row: number): number {
  const cycleLength = texts.indexOf(texts[0] ?? '', 1)
  if (cycleLength < 1) return row
  const cycleCount = texts.length / cycleLength
  const middleCycleStart = Math.floor(cycleCount / 2) * cycleLength
  const rowInCycle = row % cycleLength
  return middleCycleStart + rowInCycle
}
