import {t} from '@app/runtime/i18n/t'
import {money} from '@app/services/base/money'
import {monthsOf} from '../../core/goods/durations'
import {isCheaperAtFirst} from '../../core/goods/isCheaperAtFirst'
import type {Goods} from '../../core/goods/types'
import type {Amount} from '../../core/types'
import {countedUnit} from '../plans/periodTexts'

export interface Charged {
  goods: Pick<Goods, 'renewFlag' | 'price' | 'currency' | 'salePrice' | 'preferentialPeriod' | 'serviceTime'>
  /** What is paid now, where that is not the offer's own price. */
  now?: Amount | undefined
  /** The rest of another plan lowers the first payment. */
  isUpgrade?: boolean
}

/** What is charged now and at every later renewal. Nothing for a plan that ends by itself, or that costs the same for ever. */
export function laterCharges({goods, now = goods.price.displayPrice, isUpgrade = false}: Charged): string | undefined {
  const {price, currency, salePrice, preferentialPeriod, serviceTime} = goods
  if (!isCheaperAtFirst(goods, now)) return undefined
  const first = money(currency, now)
  if (isUpgrade || price.discountType === 'discountFirstTime')
    return t('service_pay_deduction_cycle_explain', {
      param0: first,
      param1: money(currency, salePrice, countedUnit(serviceTime)),
    })
  if (price.discountType !== 'discountCycle') return undefined
  const period = monthsOf(serviceTime) > 1 ? 'year' : 'month'
  return t(`service_pay_muti_${period}_deduction_cycle_explain`, {
    param0: preferentialPeriod,
    param1: first,
    param2: money(currency, salePrice),
  })
}
