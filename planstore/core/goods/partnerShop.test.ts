import {expect, test} from 'vitest'
import {MONTH, YEAR} from './durations'
import {parseGoodsList} from './parseGoodsList'
import {emptySelection, selectionReducer} from './selection'
import {getSpecs} from './specs'
import type {Goods} from './types'

const partnerShop = 'kolvetra'
const offer = {goodsId: 101, grade: 'Plus', serviceTime: MONTH, salePrice: 4.99}
const goodItems = [1, 2, 3, 4, 32].map(allowDeviceNumber => ({...offer, allowDeviceNumber}))

const getEnabledCameraCounts = (offers: Goods[]) =>
  offers.filter(({disabled}) => !disabled).map(({allowDeviceNumber}) => allowDeviceNumber)

test('sells AI insight plans only for 1, 2, 3 or 32 cameras', () => {
  const {offers} = parseGoodsList({goodItems}, partnerShop)
  expect(getEnabledCameraCounts(offers)).toEqual([1, 2, 3, 32])
})

test('disables plans for fewer cameras than are selected', () => {
  const {offers} = parseGoodsList({goodItems, totalChannelNum: 3}, partnerShop)
  expect(getEnabledCameraCounts(offers)).toEqual([3, 32])
})

test('leaves all plans of the default shop enabled', () => {
  const {offers} = parseGoodsList({goodItems, totalChannelNum: 3})
  expect(getEnabledCameraCounts(offers)).toEqual([1, 2, 3, 4, 32])
})

test('removes a duration if all its plans are disabled', () => {
  // The partner sells no plans for four cameras.
  const yearlyOffer = {...offer, allowDeviceNumber: 4, serviceTime: YEAR}
  const {offers} = parseGoodsList({goodItems: [...goodItems, yearlyOffer]}, partnerShop)
  expect(offers.map(({serviceTime}) => serviceTime)).not.toContain(YEAR)
})

test('initially selects the enabled plan for the fewest cameras', () => {
  const {offers} = parseGoodsList({goodItems, totalChannelNum: 3}, partnerShop)
  const specs = getSpecs('aiInsightStrategy', partnerShop)
  const {goods} = selectionReducer(specs, emptySelection, {type: 'loaded', offers})
  expect(goods?.allowDeviceNumber).toBe(3)
})

test('sells no cloud plans', () => {
  expect(getSpecs('vipStrategy', partnerShop)).toEqual([])
})
