import type {Amount} from '../types'

/** An amount as the shop shows it: whole above 9999, else to the cent and without zeros at its end. */
export function shownAmount(amount: unknown): number {
  const value = Number(amount)
  if (!Number.isFinite(value)) return 0
  return Number(value.toFixed(value > 9999 ? 0 : 2))
}

/** The amount before and behind its point, for a price whose cents are small. A long one may go without them. */
export function amountParts(amount: Amount, wholeWhenLong = false): [whole: string, cents?: string] {
  const [whole = '', cents = '00'] = String(amount).split('.')
  return wholeWhenLong && whole.length > 4 ? [whole] : [whole, cents.padEnd(2, '0')]
}
