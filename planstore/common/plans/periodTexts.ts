import {t} from '@app/runtime/i18n/t'
import {planPeriod} from './planPeriod'

type Seconds = number | string

/** A plan's name by its length: "Annual plan", "Monthly plan *3", "7 day plan". */
export function periodName(seconds: Seconds): string {
  const {unit, count} = planPeriod(seconds)
  if (unit === 'day') return `${count} ${t('good.day')}`
  return t(`good.${unit}`) + (count > 1 ? ` *${count}` : '')
}

/** The same without a count. No length has no name. */
export function vipPlanFormat(seconds?: Seconds | null): string {
  if (!Number(seconds)) return ''
  const {unit, count} = planPeriod(Number(seconds))
  return unit === 'day' ? `${count} ${t('good.day')}` : t(`good.${unit}`)
}

/** The bare unit behind a price: "yr", else "mo", whatever the length. */
export const periodUnit = (seconds: Seconds): string =>
  t(planPeriod(seconds).unit === 'year' ? 'good.model.year' : 'good.model.month')

/** The unit behind a price with its count, which a blank parts from the slash before it: "mo", " 2 years", "7 days". */
export function countedUnit(seconds: Seconds): string {
  const {unit, count} = planPeriod(seconds)
  if (count > 1) return (unit === 'day' ? '' : ' ') + t(`time.${unit}s`, {remain: count})
  return unit === 'day' ? t('time.day', {remain: ''}) : t(`good.model.${unit}`)
}
