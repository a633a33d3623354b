import {expect, test} from 'vitest'
import {MONTH} from './durations'
import {filterGoods} from './filterGoods'
import {parseGoodsList} from './parseGoodsList'

const offer = {serviceTime: MONTH, salePrice: 4.99}

test('drops offers without room for all selected cameras', () => {
  const goodItems = [1, 2, 4].map(allowDeviceNumber => ({...offer, goodsId: 101, allowDeviceNumber}))
  const list = parseGoodsList({goodItems, totalChannelNum: 2})
  expect(filterGoods(list, {}).map(({allowDeviceNumber}) => allowDeviceNumber)).toEqual([2, 4])
})

const basicOffer = {...offer, goodsId: 101, grade: 'Basic'}
const plusOffer = {...offer, goodsId: 102, grade: 'Plus'}

test.each([
  ['with an excluded ID, even if it is a string', {excludedIds: ['101']}],
  ['with an excluded grade', {exclude: [{specName: 'grade', specValue: ['Basic']}]}],
  ['without the required grade', {require: [{specName: 'grade', specValue: ['Plus']}]}],
])('drops an offer %s', (_case, filter) => {
  const list = parseGoodsList({goodItems: [basicOffer, plusOffer]})
  expect(filterGoods(list, filter)).toMatchObject([{grade: 'Plus'}])
})
