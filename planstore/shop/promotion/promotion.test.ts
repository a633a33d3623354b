import {expect, test} from 'vitest'
import {chooseGoods, exactGoods, type Spec, valuesOf, type Wish, wishOf} from './chooseGoods'
import {promotionGoods} from './promotionGoods'
import {promotionPage} from './promotionPage'

const text = (html: string, weight?: number | string) => ({
  modeType: 'modeTxt',
  weight,
  items: [{itemType: 'modeTxtValue', itemValue: html}],
})

test('blocks stand by weight, and unknown or broken ones are left out', () => {
  const attributes = {
    modeType: 'modeActivityAttributes',
    items: [{itemType: 'activeTitle'}, {itemType: 'activeTitle', itemValue: 'Late'}],
  }
  const goods = {modeType: 'modeGoods', weight: 5, items: 'none'}
  const list = [text('b', 10), null, attributes, {modeType: 'modeGame', weight: 90}, goods, 7, text('a', '30')]
  expect(promotionPage({modeItemList: list})).toEqual({
    title: '',
    blocks: [
      {type: 'text', html: 'a'},
      {type: 'text', html: 'b'},
      {type: 'goods', records: [], discountType: '', chargeType: ''},
    ],
  })
})

const block = {discountType: 'discountEveryTime', chargeType: 'vipStrategy'}
const record = {
  goodsId: 1,
  remark: '1',
  discountPrice: '60.00',
  salePrice: '72.00',
  goodsSpec: '{"level": "PLUS", "channelNum": "4", "serviceTime": 2678400, "isRenew": 1}',
}
const details = {grade: 'PLUS', allowDeviceNumber: 4, serviceTime: 2_678_400, renewFlag: 'renew'}
test.each<[string, object, object | undefined]>([
  [
    'its details come as a text',
    {},
    {...details, isFeatured: true, price: {displayPrice: '60.00', strikethroughPrice: '72.00'}},
  ],
  [
    'its own discount wins over the block',
    {discountType: 'discountCycle', discountRule: {preferentialPeriod: '3'}},
    {preferentialPeriod: 3, price: {discountType: 'discountCycle'}, salePrice: '72.00'},
  ],
  ['without a usual price nothing is crossed out', {salePrice: ''}, {price: {displayPrice: '60.00'}}],
  ['details that are no text of a record', {goodsSpec: '{', serviceTime: 86_400}, {serviceTime: 86_400}],
  ['without a length it is no plan', {goodsSpec: undefined}, undefined],
  ['without a price it can not be sold', {discountPrice: null, salePrice: undefined}, undefined],
  ['nor for less than nothing', {discountPrice: '-1'}, undefined],
  ['nor without an id', {goodsId: undefined}, undefined],
])('a plan of a promotion: %s', (_case, fields, expected) => {
  const goods = promotionGoods({...record, ...fields}, block)
  if (expected) expect(goods).toMatchObject(expected)
  else expect(goods).toBeUndefined()
})

const goods = (
  goodsId: string,
  grade: string,
  renewFlag: 'renew' | 'no',
  allowDeviceNumber: number,
  serviceTime: number,
) => ({goodsId, grade, renewFlag, allowDeviceNumber, serviceTime})
const offered = [
  goods('plus year', 'Plus', 'no', 1, 372),
  goods('plus month for 4', 'Plus', 'renew', 4, 31),
  goods('basic month', 'Basic', 'renew', 1, 31),
  goods('basic year', 'basic', 'renew', 1, 372),
  goods('entry month', 'Entry', 'no', 4, 31),
]
const basicYear = {grade: 'basic', renewFlag: 'renew', allowDeviceNumber: 1, serviceTime: 372}
test.each<[string, Wish, Spec | undefined, string]>([
  ['opening with a grade', {grade: 'plus'}, undefined, 'plus month for 4'],
  ['another duration', basicYear, 'serviceTime', 'basic year'],
  ['a grade that lacks the other wishes', {...basicYear, grade: 'plus'}, 'grade', 'plus month for 4'],
  [
    'a duration that only other grades have',
    {grade: 'entry', renewFlag: 'no', allowDeviceNumber: 4, serviceTime: 372},
    'serviceTime',
    'basic year',
  ],
])('choosing %s', (_case, wish, tapped, expected) => {
  expect(chooseGoods(offered, wish, tapped)?.goodsId).toBe(expected)
})

test('values stand in their order, and a duration has a price only where all else is equal', () => {
  const gold = goods('gold month', 'Gold', 'renew', 1, 31)
  expect(valuesOf([...offered, gold], 'grade')).toEqual(['gold', 'entry', 'basic', 'plus'])
  expect(chooseGoods([], {})).toBeUndefined()
  const month = offered[2] as (typeof offered)[number]
  expect(exactGoods(offered, wishOf(month, {serviceTime: 372}))?.goodsId).toBe('basic year')
  expect(exactGoods(offered, wishOf(month, {grade: 'plus'}))).toBeUndefined()
})
