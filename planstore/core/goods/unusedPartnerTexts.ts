import {t} from '@app/runtime/i18n/t'
import {toDays} from './durations'

// Texts for plans in the partner's app, which also sells weekly plans. No screen uses them yet.

const WEEK_DAYS = 7
const MONTH_DAYS = 31
const YEAR_DAYS = 12 * MONTH_DAYS

/** Returns the label of a duration's tab. */
export function formatPartnerPeriodName(seconds: number): string {
  const days = toDays(seconds)
  if (days % YEAR_DAYS === 0) return t('vasGoods:service_plan_tab_annual')
  if (days % MONTH_DAYS === 0) return t('vasGoods:service_plan_tab_monthly')
  if (days % WEEK_DAYS === 0) return t('vasGoods:service_plan_tab_weekly')
  return `${days} ${t('vasGoods:kolvetra.good.day')}`
}

/** Returns the price per month, week or day of a plan, with its unit. For yearly plans, that's the price per month. */
export function getPartnerPriceRate(seconds: number, price: number | string): {pricePer: string; unit: string} {
  const days = toDays(seconds)
  const getPriceFor = (unitDays: number) => ((Number(price) * unitDays) / days).toFixed(2)
  if (days % MONTH_DAYS === 0) {
    return {pricePer: getPriceFor(MONTH_DAYS), unit: ` / ${t('vasGoods:service_choose_plan_per_month')}`}
  }
  if (days % WEEK_DAYS === 0) {
    return {pricePer: getPriceFor(WEEK_DAYS), unit: `/ ${t('vasGoods:service_choose_plan_per_week')}`}
  }
  return {pricePer: getPriceFor(1), unit: `/ ${t('vasGoods:kolvetra.time.days')}`}
}

/** Returns the unit of a duration without its count: year, month or day. */
export function formatPartnerUnit(seconds: number): string {
  const days = toDays(seconds)
  if (days % YEAR_DAYS === 0) return t('vasGoods:kolvetra.time.year')
  return days % MONTH_DAYS === 0 ? t('vasGoods:kolvetra.time.month') : t('vasGoods:kolvetra.time.day')
}
