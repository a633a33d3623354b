/** Formats a like count, such as "999" or "1.2k". Rounds down. */
export function formatEnjoyNumber(value: number | string | null | undefined): string {
  const count = Number.parseInt(String(value), 10) || 0
  if (count < 1000) return String(count)
  const tenths = Math.floor(count / 100)
  return tenths >= 100 || tenths % 10 === 0 ? `${Math.floor(tenths / 10)}k` : `${tenths / 10}k`
}
