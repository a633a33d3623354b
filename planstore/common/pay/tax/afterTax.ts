import {toCents} from '../../money/toCents'

export interface TaxRate {
  /** The user pays sales tax. */
  isDue: boolean
  /** In per cent; missing until it is known. */
  rate?: number | undefined
}

/** A price with tax, or its tax alone. A dash stands where the tax is due and not known yet. */
export function afterTax<P>(price: P, {isDue, rate}: TaxRate, part: 'total' | 'tax' = 'total'): P | number | '-' {
  if (!isDue) return price
  if (rate === undefined) return '-'
  const share = rate / 100
  return toCents(Number(price) * (part === 'tax' ? share : 1 + share))
}
