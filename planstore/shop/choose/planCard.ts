import {t} from '@app/runtime/i18n/t'
import {money} from '@app/services/base/money'
import {pricePerMonth} from '../../common/money/pricePerMonth'
import {countedUnit} from '../../common/plans/periodTexts'
import {isYearlyPlan, monthsOf} from '../../core/goods/durations'
import {isCheaperAtFirst} from '../../core/goods/isCheaperAtFirst'
import {percentOff} from '../../core/goods/priceOf'
import type {Goods} from '../../core/goods/types'

type Offer = Pick<Goods, 'serviceTime' | 'price' | 'currency' | 'preferentialPeriod' | 'renewFlag' | 'salePrice'>

/** A list that opens with a yearly plan puts it forward. */
export const isFeatured = ({serviceTime}: Pick<Goods, 'serviceTime'>, place: number): boolean =>
  place === 0 && isYearlyPlan(serviceTime)

/** Over the card's corner: for how long its price holds, or that most people take it. */
export function badgeOf(offer: Offer, featured: boolean): string {
  const {price, serviceTime, preferentialPeriod} = offer
  const isMonth = monthsOf(serviceTime) === 1
  const text = (key: string, param0?: unknown) => t(`vasGoods:${key}`, {param0})
  if (price.discountType !== 'discountEveryTime' && !isCheaperAtFirst(offer)) return ''
  switch (price.discountType) {
    case 'discountCycle':
      return text(`service_plan_card_muti_${isMonth ? 'month' : 'year'}_discount`, preferentialPeriod)
    case 'discountFirstTime':
      return text(`service_plan_card_first_${isMonth ? 'month' : 'year'}_discount`)
    case 'discountEveryTime':
      return featured ? text('service_choose_plan_most_popular') : ''
  }
}

/** The saving in per cent, to the nearest; nothing where the card doesn't say it. */
export function tagOf({price}: Offer, featured: boolean): string {
  const {discountMoney, discountType} = price
  const isTold =
    discountType === 'discountEveryTime' ? discountMoney !== undefined : featured && Number(discountMoney) > 0
  const percent = percentOff(price)
  if (!isTold || !percent) return ''
  return t('vasGoods:service_plan_card_discount_tag', {param0: `${percent}%`})
}

/** The price of a month, and behind it that of the whole period when it is longer. */
export function priceLine({price, serviceTime, currency}: Offer) {
  const months = monthsOf(serviceTime)
  const {displayPrice} = price
  const period = countedUnit(serviceTime)
  if (months <= 1) return {currency, amount: displayPrice, unit: period}
  return {
    currency,
    amount: pricePerMonth(displayPrice, months),
    unit: t('vasGoods:good.model.month'),
    whole: money(currency, displayPrice, period),
  }
}
