import {t} from '@app/runtime/i18n/t'
import {money} from '@app/services/base/money'
import {toMonths} from '../../core/goods/durations'
import {isCheaperAtFirst} from '../../core/goods/isCheaperAtFirst'
import type {Goods} from '../../core/goods/types'
import type {Amount} from '../../core/types'
import {formatPricePeriod} from '../plans/periodTexts'

export interface ChargeInfo {
  goods: Pick<Goods, 'renewFlag' | 'price' | 'currency' | 'salePrice' | 'preferentialPeriod' | 'serviceTime'>
  /** Amount due now, if it differs from the offer's own price. */
  now?: Amount | undefined
  /** Whether the remaining value of another plan lowers the first payment. */
  isUpgrade?: boolean
}

/**
 * Describes what is charged now and at every later renewal. Returns undefined for a plan that doesn't renew or always
 * costs the same.
 */
export function formatLaterCharges({
  goods,
  now = goods.price.displayPrice,
  isUpgrade = false,
}: ChargeInfo): string | undefined {
  const {price, currency, salePrice, preferentialPeriod, serviceTime} = goods
  if (!isCheaperAtFirst(goods, now)) return undefined
  const first = money(currency, now)
  if (isUpgrade || price.discountType === 'discountFirstTime')
    return t('service_pay_deduction_cycle_explain', {
      param0: first,
      param1: money(currency, salePrice, formatPricePeriod(serviceTime)),
    })
  if (price.discountType !== 'discountCycle') return undefined
  // The text for years speaks of payments instead of months, so it also suits periods of several months.
  const period = toMonths(serviceTime) > 1 ? 'year' : 'month'
  return t(`service_pay_muti_${period}_deduction_cycle_explain`, {
    param0: preferentialPeriod,
    param1: first,
    param2: money(currency, salePrice),
  })
}
