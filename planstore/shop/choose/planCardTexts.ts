import {t} from '@app/runtime/i18n/t'
import {money} from '@app/services/base/money'
import {pricePerMonth} from '../../common/money/pricePerMonth'
import {formatPricePeriod} from '../../common/plans/periodTexts'
import {isYearlyPlan, toMonths} from '../../core/goods/durations'
import {percentOff} from '../../core/goods/getPrice'
import {isCheaperAtFirst} from '../../core/goods/isCheaperAtFirst'
import type {Goods} from '../../core/goods/types'

type Offer = Pick<Goods, 'serviceTime' | 'price' | 'currency' | 'preferentialPeriod' | 'renewFlag' | 'salePrice'>

/** Whether to highlight the offer. Only a yearly plan at the top of the list is highlighted. */
export const isFeatured = ({serviceTime}: Pick<Goods, 'serviceTime'>, index: number): boolean =>
  index === 0 && isYearlyPlan(serviceTime)

interface Badge {
  text: string
  /** Whether the badge says that the plan is the most popular. */
  isPopular: boolean
}

/** Returns the card's corner badge, which says that the plan is the most popular, or how long its discount lasts. */
export function getBadge(offer: Offer, featured: boolean): Badge | undefined {
  const {price, serviceTime, preferentialPeriod} = offer
  if (price.discountType === 'discountEveryTime') {
    return featured ? {text: t('vasGoods:service_choose_plan_most_popular'), isPopular: true} : undefined
  }
  if (!isCheaperAtFirst(offer)) return undefined
  const period = toMonths(serviceTime) === 1 ? 'month' : 'year'
  const text =
    price.discountType === 'discountFirstTime'
      ? t(`vasGoods:service_plan_card_first_${period}_discount`)
      : t(`vasGoods:service_plan_card_muti_${period}_discount`, {param0: preferentialPeriod})
  return {text, isPopular: false}
}

/**
 * Returns the text of the discount tag, or an empty string if there is no tag. Permanent discounts have a tag on every
 * card, others only on the featured one.
 */
export function formatDiscountTag({price}: Offer, featured: boolean): string {
  const {discountMoney, discountType} = price
  const isPermanent = discountType === 'discountEveryTime'
  const hasTag = isPermanent ? discountMoney !== undefined : featured && Number(discountMoney) > 0
  const percent = percentOff(price)
  if (!hasTag || !percent) return ''
  return t('vasGoods:service_plan_card_discount_tag', {param0: `${percent}%`})
}

/** Returns a plan's price. For periods longer than a month, this is the monthly price along with the total. */
export function getPlanPriceParts({price, serviceTime, currency}: Offer) {
  const months = toMonths(serviceTime)
  const {displayPrice} = price
  const period = formatPricePeriod(serviceTime)
  if (months <= 1) return {currency, amount: displayPrice, unit: period}
  return {
    currency,
    amount: pricePerMonth(displayPrice, months),
    unit: t('vasGoods:good.model.month'),
    total: money(currency, displayPrice, period),
  }
}
