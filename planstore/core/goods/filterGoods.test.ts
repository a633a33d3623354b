import {expect, test} from 'vitest'
import {MONTH} from './durations'
import {filterGoods} from './filterGoods'
import {parseGoodsList} from './parseGoodsList'

const options = {serviceTime: MONTH, salePrice: 4.99}
const list = parseGoodsList({
  totalChannelNum: 2,
  goodItems: [
    {...options, goodsId: 101, grade: 'Basic', allowDeviceNumber: 1},
    {...options, goodsId: 102, grade: 'Basic', allowDeviceNumber: 2},
    {...options, goodsId: 103, grade: 'Plus', allowDeviceNumber: 4},
  ],
})

test.each([
  ['without room for all selected cameras', {filter: {}, expected: [102, 103]}],
  ['with an excluded ID, even if it is a string', {filter: {excludedIds: ['102']}, expected: [103]}],
  ['with an excluded value', {filter: {exclude: [{specName: 'grade', specValue: ['Plus']}]}, expected: [102]}],
  ['without a required value', {filter: {require: [{specName: 'grade', specValue: ['Plus']}]}, expected: [103]}],
])('drops offers %s', (_case, {filter, expected}) => {
  expect(filterGoods(list, filter).map(({goodsId}) => goodsId)).toEqual(expected)
})
