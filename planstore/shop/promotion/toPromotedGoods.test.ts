import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {toPromotedGoods} from './toPromotedGoods'

const block = {discountType: 'discountEveryTime', chargeType: 'vipStrategy'}
const record = {
  goodsId: 1,
  /** Marks a featured plan. */
  remark: '1',
  discountPrice: '60.00',
  salePrice: '72.00',
  goodsSpec: JSON.stringify({level: 'PLUS', channelNum: '4', serviceTime: MONTH, isRenew: 1}),
}

test('parses a plan whose details are a JSON string', () => {
  expect(toPromotedGoods(record, block)).toMatchObject({
    grade: 'PLUS',
    allowDeviceNumber: 4,
    serviceTime: MONTH,
    renewFlag: 'renew',
    isFeatured: true,
    price: {displayPrice: '60.00', strikethroughPrice: '72.00', discountType: 'discountEveryTime'},
  })
})

test("prefers a plan's own type of discount to that of its block", () => {
  const goods = toPromotedGoods({...record, discountType: 'discountCycle'}, block)
  expect(goods?.price.discountType).toBe('discountCycle')
})

test("uses the block's type of discount if the plan's own is null", () => {
  const goods = toPromotedGoods({...record, discountType: null}, {...block, discountType: 'discountFirstTime'})
  expect(goods?.price.discountType).toBe('discountFirstTime')
})

test('parses for how many periods a discount applies', () => {
  const goods = toPromotedGoods({...record, discountRule: {preferentialPeriod: '3'}}, block)
  expect(goods?.preferentialPeriod).toBe(3)
})

test.each([
  ['unknown', {salePrice: ''}],
  ['the same', {salePrice: '60'}],
])('strikes no price through if the regular price is %s', (_case, fields) => {
  const goods = toPromotedGoods({...record, ...fields}, block)
  expect(goods?.price).toMatchObject({displayPrice: '60.00', strikethroughPrice: undefined})
})

test('ignores details that are invalid JSON', () => {
  const goods = toPromotedGoods({...record, goodsSpec: '{', serviceTime: YEAR}, block)
  expect(goods?.serviceTime).toBe(YEAR)
})

test.each([
  ['without a duration', {goodsSpec: undefined}],
  ['without a price', {discountPrice: null, salePrice: undefined}],
  ['with a negative price', {discountPrice: '-1'}],
  ['without an ID', {goodsId: undefined}],
])("doesn't sell a plan %s", (_case, fields) => {
  expect(toPromotedGoods({...record, ...fields}, block)).toBeUndefined()
})
