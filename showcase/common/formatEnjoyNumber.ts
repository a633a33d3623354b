/** Formats a number of likes, in thousands from 1000 on: 1250 becomes "1.2k". Always rounds down. */
export function formatEnjoyNumber(value: number | string | null | undefined): string {
  const count = Number.parseInt(String(value), 10) || 0
  if (count < 1000) return String(count)
  const tenths = Math.floor(count / 100)
  return tenths >= 100 || tenths % 10 === 0 ? `${Math.floor(tenths / 10)}k` : `${tenths / 10}k`
}
