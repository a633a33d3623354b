import {t} from '@app/runtime/i18n/t'
import {toDays} from './durations'

/** Plan durations in the partner's app, which also sells weekly plans. */
const units = [
  {unit: 'annual', days: 372},
  {unit: 'monthly', days: 31},
  {unit: 'weekly', days: 7},
] as const

const findUnit = (days: number) => units.find(unit => days % unit.days === 0)

/** Returns the label of a duration's tab in the partner's app. */
export function formatPartnerPeriodName(seconds: number): string {
  const days = toDays(seconds)
  const unit = findUnit(days)?.unit
  return unit ? t(`vasGoods:service_plan_tab_${unit}`) : `${days} ${t('vasGoods:kolvetra.good.day')}`
}

/**
 * Returns the price per month, week or day of a partner's plan, with its unit. For yearly plans, that's the price per
 * month.
 */
export function getPartnerPriceRate(seconds: number, price: number | string): {pricePer: string; unit: string} {
  const days = toDays(seconds)
  const per = (length: number) => ((Number(price) * length) / days).toFixed(2)
  if (days % 31 === 0) return {pricePer: per(31), unit: ` / ${t('vasGoods:service_choose_plan_per_month')}`}
  if (days % 7 === 0) return {pricePer: per(7), unit: `/ ${t('vasGoods:service_choose_plan_per_week')}`}
  return {pricePer: per(1), unit: `/ ${t('vasGoods:kolvetra.time.days')}`}
}

/** Returns the unit of a duration without its count: year, month or day. */
export function formatPartnerUnit(seconds: number): string {
  const days = toDays(seconds)
  const unit = days % 372 === 0 ? 'year' : days % 31 === 0 ? 'month' : 'day'
  return t(`vasGoods:kolvetra.time.${unit}`)
}
