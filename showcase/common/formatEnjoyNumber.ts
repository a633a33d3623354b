/** Formats a like count, such as "999", "1.2k" or "12k". Rounds down. */
export function formatEnjoyNumber(value: number | string | null | undefined): string {
  const count = Number.parseInt(String(value), 10) || 0
  if (count < 1000) return String(count)
  const thousands = Math.floor(count / 1000)
  const hundreds = Math.floor(count / 100) % 10
  const hasDecimal = count < 10_000 && hundreds > 0
  return hasDecimal ? `${thousands}.${hundreds}k` : `${thousands}k`
}
