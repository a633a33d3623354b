import {expect, test} from 'vitest'
import {MONTH} from '../../core/goods/durations'
import {countRequiredSlots, parseGoodsEntry} from './goodsEntry'

const presetOffers = [
  {goodsId: 1, serviceTime: MONTH, salePrice: 7.99, allowDeviceNumber: 4},
  {goodsId: 2, serviceTime: MONTH, salePrice: 4.99, allowDeviceNumber: 2},
]

test.each([
  ['a multi-lens camera needs as many slots as the smallest offer has', {isMultiCamera: true, slots: 2}],
  ['any other camera needs none', {isMultiCamera: false, slots: 0}],
])('keeps all preset offers: %s', (_case, {isMultiCamera, slots}) => {
  const entry = parseGoodsEntry({showGoodsList: presetOffers})
  expect(countRequiredSlots(entry, [{deviceId: 'camera', isMultiCamera}])).toBe(slots)
})
