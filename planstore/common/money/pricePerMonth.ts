import {roundToCents} from '@app/services/base/roundToCents'

/**
 * Returns the monthly price of a plan, rounded to the cent, or to a whole number from 10,000 on. A result that isn't a
 * positive number is returned unrounded.
 */
export function pricePerMonth(total: number | string, months: number | string): number {
  const price = Number(total) / Number(months)
  const isPositiveNumber = Number(months) > 0 && price > 0 && Number.isFinite(price)
  if (!isPositiveNumber) return price
  return price < 10_000 ? roundToCents(price) : Math.round(price)
}
