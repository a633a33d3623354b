import {toCents} from '../../money/toCents'

export interface TaxRate {
  /** Whether the user owes sales tax. */
  isDue: boolean
  /** Tax rate in percent; undefined until it is known. */
  rate?: number | undefined
}

/**
 * Returns a price including tax, or only the tax. If no tax is due, the price stays as is; while the rate is unknown,
 * the result is a dash.
 */
export function afterTax<P>(price: P, {isDue, rate}: TaxRate, part: 'total' | 'tax' = 'total'): P | number | '-' {
  if (!isDue) return price
  if (rate === undefined) return '-'
  const share = rate / 100
  return toCents(Number(price) * (part === 'tax' ? share : 1 + share))
}
