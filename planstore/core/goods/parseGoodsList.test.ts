import {expect, test} from 'vitest'
import {MONTH} from './durations'
import {parseGoodsList} from './parseGoodsList'

/** Monthly offer for two cameras. */
const offer = {
  goodsId: 101,
  grade: 'Basic',
  renewFlag: 'renew',
  allowDeviceNumber: 2,
  serviceTime: MONTH,
  salePrice: 4.99,
}
const plusOffer = {...offer, goodsId: 102, grade: 'Plus'}

test('lists the offers of all groups', () => {
  const groupItems = [
    {groupId: 1, goodItems: [offer]},
    {groupId: 2, goodItems: [plusOffer]},
  ]
  expect(parseGoodsList({groupItems}).offers).toMatchObject([
    {goodsId: 101, groupId: 1},
    {goodsId: 102, groupId: 2},
  ])
})

test('skips empty groups and offers', () => {
  const groupItems = [null, {groupId: 1}, {groupId: 2, goodItems: [null, offer]}]
  expect(parseGoodsList({groupItems}).offers).toMatchObject([{goodsId: 101}])
})

test.each([
  ['a missing response', undefined],
  ['a null response', null],
  ['a string', 'x'],
  ['an array', []],
  ['groups that are not an array', {groupItems: {}}],
  ['offers that are not an array', {goodItems: 'none'}],
])('finds no offers in %s', (_case, response) => {
  expect(parseGoodsList(response)).toEqual({offers: [], labelGroupIds: [], totalChannelNum: 0})
})

test.each([
  ['without an ID', {goodsId: undefined}],
  ['without a duration', {serviceTime: null}],
  ['without a price', {salePrice: undefined}],
  ["whose price isn't a number", {salePrice: 'soon'}],
  ['with a negative price', {salePrice: '-4.99'}],
])('drops an offer %s', (_case, fault) => {
  expect(parseGoodsList({goodItems: [{...offer, ...fault}]}).offers).toEqual([])
})

test('keeps a free offer', () => {
  expect(parseGoodsList({goodItems: [{...offer, salePrice: 0}]}).offers).toHaveLength(1)
})

test('keeps only the first of several offers with the same options', () => {
  const sameOptions = {...offer, goodsId: 103, salePrice: 3.99}
  expect(parseGoodsList({goodItems: [offer, sameOptions]}).offers).toMatchObject([{goodsId: 101}])
})

test('lists the label groups of all offers for analytics, even of those with the same options', () => {
  const goodItems = [
    {...offer, labelGroupId: 7},
    {...offer, labelGroupId: 8},
  ]
  expect(parseGoodsList({goodItems}).labelGroupIds).toEqual(['7', '8'])
})

test('converts numbers that the server sent as strings', () => {
  const response = {totalChannelNum: '2', goodItems: [{...offer, serviceTime: String(MONTH)}]}
  expect(parseGoodsList(response)).toMatchObject({totalChannelNum: 2, offers: [{serviceTime: MONTH}]})
})

test('accepts the field names of other responses', () => {
  const goodItems = [{id: 103, level: 'Plus', channelNum: 1, serviceTime: MONTH, salePrice: 4.99}]
  expect(parseGoodsList({goodItems}).offers).toMatchObject([{goodsId: 103, grade: 'Plus', allowDeviceNumber: 1}])
})

test('fills in fields that the server left out', () => {
  const goodItems = [{...offer, renewFlag: undefined}]
  expect(parseGoodsList({goodItems}).offers).toMatchObject([{renewFlag: 'no', currency: ''}])
})

test('adds a key made of the options', () => {
  expect(parseGoodsList({goodItems: [offer]}).offers).toMatchObject([{_key: `Basic_renew_2_${MONTH}`}])
})

test('adds the country to a dollar sign', () => {
  const goodItems = [{...offer, curSymbol: '$', curName: 'US'}]
  expect(parseGoodsList({goodItems}).offers).toMatchObject([{currency: 'US$'}])
})
