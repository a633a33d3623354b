/** An amount as the shop shows it: whole above 9999, else to the cent and without zeros at its end. */
export function shownAmount(amount: unknown): number {
  const value = Number(amount)
  if (!Number.isFinite(value)) return 0
  return Number(value.toFixed(value > 9999 ? 0 : 2))
}
