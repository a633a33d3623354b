import {initI18n} from '@app/runtime/i18n/initI18n'
import {money} from '@app/services/base/money'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {type RawGoods, toGoods} from '../../core/goods/toGoods'
import {formatDiscountTag, getBadge, getPlanPriceParts, isFeatured} from './planCardTexts'

await initI18n({tables: planStoreTables}, 'en-US')

const WEEK = 7 * 86_400

/** Offer that costs 4 instead of 8 for a number of periods. */
const discountedFor = (preferentialPeriod: number) => ({
  salePrice: 8,
  promoteFlag: '1',
  preferentialPeriod,
  preferentialPrice: 4,
})
const alwaysDiscounted = {salePrice: 8, mktPrice: 10}

interface CardCase {
  offer: RawGoods
  /** Position in the list. */
  index?: number
  badge?: string
  tag?: string
}

test.each<[string, CardCase]>([
  [
    'marks a yearly plan at the top of the list as the most popular',
    {offer: {serviceTime: YEAR, ...alwaysDiscounted}, badge: 'Most popular', tag: '20% off'},
  ],
  [
    'shows only the discount of a yearly plan further down',
    {offer: {serviceTime: YEAR, ...alwaysDiscounted}, index: 1, tag: '20% off'},
  ],
  [
    'hides a negligible discount on a yearly plan',
    {offer: {serviceTime: YEAR, salePrice: 115.04, mktPrice: 115.08}, index: 1},
  ],
  [
    'shows neither a badge nor a tag for a monthly plan without a discount',
    {offer: {serviceTime: MONTH, salePrice: 8}},
  ],
  [
    'mentions a discount on the first month',
    {offer: {serviceTime: MONTH, ...discountedFor(1)}, badge: 'First-month discount'},
  ],
  [
    'shows the discount on the first payment of a yearly plan instead of "Most popular", with its percentage',
    {offer: {serviceTime: YEAR, ...discountedFor(1)}, badge: 'First-payment discount', tag: '50% off'},
  ],
  [
    'mentions a discount on three months',
    {offer: {serviceTime: MONTH, ...discountedFor(3)}, badge: '3-month discount'},
  ],
  [
    "doesn't mention a first-month discount on a plan without auto-renewal, which has no second month",
    {offer: {serviceTime: MONTH, ...discountedFor(1), renewFlag: 'no'}},
  ],
  [
    'counts payments instead of months for a discount on a plan that lasts two months',
    {offer: {serviceTime: 2 * MONTH, ...discountedFor(2)}, badge: 'Discount on 2 payments'},
  ],
])('%s', (_case, {offer, index = 0, badge = '', tag = ''}) => {
  const goods = toGoods({renewFlag: 'renew', ...offer})
  const featured = isFeatured(goods, index)
  expect(getBadge(goods, featured)?.text ?? '').toBe(badge)
  expect(formatDiscountTag(goods, featured)).toBe(tag)
})

/** Returns the large price on a plan's card, and the total next to it. */
function getCardPrices(offer: RawGoods) {
  const {currency, amount, unit, total} = getPlanPriceParts(toGoods({curName: 'US', curSymbol: '$', ...offer}))
  return {price: money(currency, amount, unit), total}
}

test.each([
  ['a month', {offer: {serviceTime: MONTH, salePrice: '9.90'}, price: 'US$9.90/mo'}],
  ['seven days', {offer: {serviceTime: WEEK, salePrice: 2}, price: 'US$2/7 days'}],
])('shows only one price for a plan that lasts %s', (_case, {offer, price}) => {
  expect(getCardPrices(offer)).toEqual({price, total: undefined})
})

test.each([
  ['a year', {offer: {serviceTime: YEAR, salePrice: 48}, price: 'US$4/mo', total: 'US$48/yr'}],
  // The space keeps the number of years apart from the slash.
  ['two years', {offer: {serviceTime: 2 * YEAR, salePrice: 240}, price: 'US$10/mo', total: 'US$240/ 2 years'}],
  [
    'a year and costs thousands',
    {offer: {serviceTime: YEAR, salePrice: 24_000}, price: 'US$2,000/mo', total: 'US$24,000/yr'},
  ],
  [
    'a year and costs less than half a cent below US$5 a month',
    {offer: {serviceTime: YEAR, salePrice: '59.99'}, price: 'US$5/mo', total: 'US$59.99/yr'},
  ],
])('shows the price per month and in total for a plan that lasts %s', (_case, {offer, price, total}) => {
  expect(getCardPrices(offer)).toEqual({price, total})
})
