import {t} from '@app/runtime/i18n/t'
import {toPlanPeriod} from './toPlanPeriod'

type Seconds = number | string

/** Returns a plan's name based on its duration, such as "Annual plan", "Monthly plan *3" or "7 day plan". */
export function formatPlanNameByPeriod(seconds: Seconds): string {
  const {unit, count} = toPlanPeriod(seconds)
  if (unit === 'day') return `${count} ${t('good.day')}`
  return t(`good.${unit}`) + (count > 1 ? ` *${count}` : '')
}

/**
 * Returns a plan's name without the number of months or years, such as "Monthly plan" or "7 day plan". Empty if the
 * duration is missing or 0.
 */
export function vipPlanFormat(seconds?: Seconds | null): string {
  if (!Number(seconds)) return ''
  const {unit, count} = toPlanPeriod(Number(seconds))
  return unit === 'day' ? `${count} ${t('good.day')}` : t(`good.${unit}`)
}

/** Returns the unit to show after a price: "yr" for whole years, otherwise "mo". */
export const formatPeriodUnit = (seconds: Seconds): string =>
  t(toPlanPeriod(seconds).unit === 'year' ? 'good.model.year' : 'good.model.month')

/**
 * Returns the unit to show after a price, with its count: "mo", " 2 years", "7 days". The leading space separates it
 * from the slash in front of it.
 */
export function formatPricePeriod(seconds: Seconds): string {
  const {unit, count} = toPlanPeriod(seconds)
  if (count > 1) return (unit === 'day' ? '' : ' ') + t(`time.${unit}s`, {remain: count})
  return unit === 'day' ? t('time.day', {remain: ''}) : t(`good.model.${unit}`)
}
