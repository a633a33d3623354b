import {toCents} from '../../money/toCents'

export interface TaxRate {
  /** Whether the user owes sales tax. */
  isDue: boolean
  /** Tax rate in percent. Undefined until it is known. */
  rate?: number | undefined
}

/**
 * Returns a price including tax, or only the tax. The result is the price itself if no tax is due, and a dash while the
 * rate is unknown.
 */
export function priceAfterTax<P>(price: P, {isDue, rate}: TaxRate, part: 'total' | 'tax' = 'total'): P | number | '-' {
  if (!isDue) return price
  if (rate === undefined) return '-'
  const share = rate / 100
  return toCents(Number(price) * (part === 'tax' ? share : 1 + share))
}
