import {t} from '@app/runtime/i18n/t'
import {money} from '@app/services/base/money'
import {pricePerMonth} from '../../common/money/pricePerMonth'
import {countedUnit} from '../../common/plans/periodTexts'
import {isYearlyPlan, monthsOf} from '../../core/goods/durations'
import {isCheaperAtFirst} from '../../core/goods/isCheaperAtFirst'
import {percentOff} from '../../core/goods/priceOf'
import type {Goods} from '../../core/goods/types'

type Offer = Pick<Goods, 'serviceTime' | 'price' | 'currency' | 'preferentialPeriod' | 'renewFlag' | 'salePrice'>

/** Whether to highlight the offer, which applies to a yearly plan at the top of the list. */
export const isFeatured = ({serviceTime}: Pick<Goods, 'serviceTime'>, place: number): boolean =>
  place === 0 && isYearlyPlan(serviceTime)

/** Returns the text of the card's corner badge: how long the discount lasts, or that the plan is the most popular. */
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

/** Returns the text of the discount tag, rounded to whole percent, or an empty string if the card shows none. */
export function tagOf({price}: Offer, featured: boolean): string {
  const {discountMoney, discountType} = price
  const isTold =
    discountType === 'discountEveryTime' ? discountMoney !== undefined : featured && Number(discountMoney) > 0
  const percent = percentOff(price)
  if (!isTold || !percent) return ''
  return t('vasGoods:service_plan_card_discount_tag', {param0: `${percent}%`})
}

/** Returns a plan's price. For periods longer than a month, it is the monthly price, with the total in `whole`. */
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
