import {initI18n} from '@app/runtime/i18n/initI18n'
import {money} from '@app/services/base/money'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {getBubblePath} from '../../common/look/RecommendBubble'
import {MONTH, YEAR} from '../../core/goods/durations'
import {type RawGoods, toGoods} from '../../core/goods/toGoods'
import {formatBadge, formatDiscountTag, getPlanPriceParts, isFeatured} from './planCardTexts'

await initI18n({tables: planStoreTables}, 'en-US')

const months = (preferentialPeriod: number) => ({promoteFlag: '1', preferentialPeriod, preferentialPrice: 4})
const once = {renewFlag: 'no'}
test.each<[string, RawGoods, number, string, string]>([
  [
    'marks a yearly plan at the top of the list as the most popular',
    {serviceTime: YEAR, salePrice: 8, mktPrice: 10},
    0,
    'Most popular',
    '20% off',
  ],
  [
    'shows only the discount of a yearly plan further down',
    {serviceTime: YEAR, salePrice: 8, mktPrice: 10},
    1,
    '',
    '20% off',
  ],
  ['hides a negligible discount on a yearly plan', {serviceTime: YEAR, salePrice: 115.04, mktPrice: 115.08}, 1, '', ''],
  [
    'shows neither a badge nor a tag for a monthly plan without a discount',
    {serviceTime: MONTH, salePrice: 8},
    0,
    '',
    '',
  ],
  [
    'mentions a discount on the first month',
    {serviceTime: MONTH, salePrice: 8, ...months(1)},
    0,
    'First-month discount',
    '',
  ],
  [
    'mentions a discount on the first year, with its percentage',
    {serviceTime: YEAR, salePrice: 8, ...months(1)},
    0,
    'First-payment discount',
    '50% off',
  ],
  ['mentions a discount on three months', {serviceTime: MONTH, salePrice: 8, ...months(3)}, 0, '3-month discount', ''],
  [
    "doesn't mention a first-month discount on a plan without auto-renewal",
    {serviceTime: MONTH, salePrice: 8, ...months(1), ...once},
    0,
    '',
    '',
  ],
  // Every period except a single month uses the texts for a year.
  [
    'mentions a discount on two payments for two months each',
    {serviceTime: 2 * MONTH, salePrice: 8, ...months(2)},
    0,
    'Discount on 2 payments',
    '',
  ],
])('%s', (_case, raw, place, badge, tag) => {
  const goods = toGoods({renewFlag: 'renew', ...raw})
  const featured = isFeatured(goods, place)
  expect([formatBadge(goods, featured), formatDiscountTag(goods, featured)]).toEqual([badge, tag])
})

test.each<[number, number | string, string]>([
  [MONTH, '9.90', 'US$9.90/mo'],
  [7 * 86_400, 2, 'US$2/7 days'],
  [YEAR, 47.88, 'US$3.99/mo US$47.88/yr'],
  [YEAR, '59.99', 'US$5/mo US$59.99/yr'],
  [2 * YEAR, 240, 'US$10/mo US$240/ 2 years'],
  [YEAR, 14_388, 'US$1,199/mo US$14,388/yr'],
])('formats the price of a plan that runs for %d seconds and costs %s', (serviceTime, salePrice, shown) => {
  const {currency, amount, unit, total} = getPlanPriceParts(
    toGoods({serviceTime, salePrice, curName: 'US', curSymbol: '$'}),
  )
  expect([money(currency, amount, unit), total].filter(Boolean).join(' ')).toBe(shown)
})

test('draws no outline for a bubble without room for its text', () => {
  expect([getBubblePath(0, 40), getBubblePath(200, 8)]).toEqual(['', ''])
  expect(getBubblePath(200, 32)).toMatch(/^M12 8L30 8L32.5 0L35 8L188 8A12 12/)
  // On a narrow bubble, the tip is centered because there is no room for it near the start.
  expect(getBubblePath(60, 32)).toContain('L24 8L26 0L36 8')
})
