import {expect, test} from 'vitest'
import {
  type DesiredOptions,
  findClosestGoods,
  findExactGoods,
  getOptionValues,
  type OptionName,
  toDesiredOptions,
} from './findClosestGoods'
import {parsePromotionPage} from './parsePromotionPage'
import {toPromotedGoods} from './toPromotedGoods'

const text = (html: string, weight?: number | string) => ({
  modeType: 'modeTxt',
  weight,
  items: [{itemType: 'modeTxtValue', itemValue: html}],
})

test('sorts the blocks by weight and drops unknown or invalid ones', () => {
  const attributes = {
    modeType: 'modeActivityAttributes',
    items: [{itemType: 'activeTitle'}, {itemType: 'activeTitle', itemValue: 'Late'}],
  }
  const goods = {modeType: 'modeGoods', weight: 5, items: 'none'}
  const list = [text('b', 10), null, attributes, {modeType: 'modeGame', weight: 90}, goods, 7, text('a', '30')]
  expect(parsePromotionPage({modeItemList: list})).toEqual({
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
    'with details in a JSON string',
    {},
    {...details, isFeatured: true, price: {displayPrice: '60.00', strikethroughPrice: '72.00'}},
  ],
  [
    'with a discount that overrides that of its block',
    {discountType: 'discountCycle', discountRule: {preferentialPeriod: '3'}},
    {preferentialPeriod: 3, price: {discountType: 'discountCycle'}, salePrice: '72.00'},
  ],
  ['without a regular price, so that none is struck through', {salePrice: ''}, {price: {displayPrice: '60.00'}}],
  ['with details that are invalid JSON', {goodsSpec: '{', serviceTime: 86_400}, {serviceTime: 86_400}],
  ['rejected without a duration', {goodsSpec: undefined}, undefined],
  ['rejected without a price', {discountPrice: null, salePrice: undefined}, undefined],
  ['rejected with a negative price', {discountPrice: '-1'}, undefined],
  ['rejected without an ID', {goodsId: undefined}, undefined],
])('validates and parses a promoted plan: %s', (_case, fields, expected) => {
  const goods = toPromotedGoods({...record, ...fields}, block)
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
test.each<[string, DesiredOptions, OptionName | undefined, string]>([
  ['the grade that the sheet opens with', {grade: 'plus'}, undefined, 'plus month for 4'],
  ['another duration', basicYear, 'serviceTime', 'basic year'],
  ['a grade without a plan that matches the other choices', {...basicYear, grade: 'plus'}, 'grade', 'plus month for 4'],
  [
    'a duration that only other grades have',
    {grade: 'entry', renewFlag: 'no', allowDeviceNumber: 4, serviceTime: 372},
    'serviceTime',
    'basic year',
  ],
])('finds the closest plan for %s', (_case, wish, tapped, expected) => {
  expect(findClosestGoods(offered, wish, tapped)?.goodsId).toBe(expected)
})

test('sorts the values of an option, and finds an exact match only if all options agree', () => {
  const gold = goods('gold month', 'Gold', 'renew', 1, 31)
  expect(getOptionValues([...offered, gold], 'grade')).toEqual(['gold', 'entry', 'basic', 'plus'])
  expect(findClosestGoods([], {})).toBeUndefined()
  const month = offered[2] as (typeof offered)[number]
  expect(findExactGoods(offered, toDesiredOptions(month, {serviceTime: 372}))?.goodsId).toBe('basic year')
  expect(findExactGoods(offered, toDesiredOptions(month, {grade: 'plus'}))).toBeUndefined()
})
