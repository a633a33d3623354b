import {toCents} from './toCents'

/** What a plan of so many months costs a month: to the cent, and whole from 10,000 on. What can't be divided stays. */
export function pricePerMonth(total: number | string, months: number | string): number {
  const price = Number(total) / Number(months)
  if (!(Number(months) > 0) || !Number.isFinite(price) || price <= 0) return price
  return price < 10_000 ? toCents(price) : Math.round(price)
}
