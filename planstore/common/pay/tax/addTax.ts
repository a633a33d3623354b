import {roundToCents} from '@app/services/base/roundToCents'

export interface TaxRate {
  /** Whether the user owes sales tax. */
  isDue: boolean
  /** Tax rate in percent. Undefined until it is known. */
  rate?: number | undefined
}

/** Adds the tax to a price. Returns the price itself if no tax is due, and a dash while the rate is unknown. */
export function addTax<P>(price: P, {isDue, rate}: TaxRate): P | number | '-' {
  if (!isDue) return price
  if (rate === undefined) return '-'
  return roundToCents(Number(price) * (1 + rate / 100))
}

/** Returns only the tax on a price, or a dash while the rate is unknown. */
export function getTax(price: unknown, {isDue, rate}: TaxRate): number | '-' {
  if (!isDue) return 0
  if (rate === undefined) return '-'
  return roundToCents(Number(price) * (rate / 100))
}
