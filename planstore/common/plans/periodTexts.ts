import {t} from '@app/runtime/i18n/t'
import {type PlanPeriod, toPlanPeriod} from './toPlanPeriod'

type Seconds = number | string

/** Returns a plan's name based on its duration, such as "Annual plan", "Monthly plan *3" or "7 day plan". */
export function formatPlanNameByPeriod(seconds: Seconds): string {
  const period = toPlanPeriod(seconds)
  const name = formatNameByUnit(period)
  const hasSeveralUnits = period.unit !== 'day' && period.count > 1
  return hasSeveralUnits ? `${name} *${period.count}` : name
}

/**
 * Returns a plan's name without the number of months or years, such as "Monthly plan" or "7 day plan". Empty if the
 * duration is missing or 0.
 */
export function vipPlanFormat(seconds?: Seconds | null): string {
  return Number(seconds) ? formatNameByUnit(toPlanPeriod(Number(seconds))) : ''
}

const formatNameByUnit = ({unit, count}: PlanPeriod) =>
  unit === 'day' ? `${count} ${t('good.day')}` : t(`good.${unit}`)

/** Returns the unit to show after a price: "yr" for whole years, otherwise "mo". */
export const formatPeriodUnit = (seconds: Seconds): string =>
  t(toPlanPeriod(seconds).unit === 'year' ? 'good.model.year' : 'good.model.month')

/**
 * Returns the period to show after a price and a slash, as in "US$5/mo", "US$2/7 days" and "US$240/ 2 years". Several
 * months or years begin with a space, which keeps their number apart from the slash.
 */
export function formatPricePeriod(seconds: Seconds): string {
  const {unit, count} = toPlanPeriod(seconds)
  if (count > 1) {
    const text = t(`time.${unit}s`, {remain: count})
    return unit === 'day' ? text : ` ${text}`
  }
  return unit === 'day' ? t('time.day', {remain: ''}) : t(`good.model.${unit}`)
}
