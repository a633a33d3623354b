import {expect, test} from 'vitest'
import {MONTH} from '../../core/goods/durations'
import {countRequiredSlots, parseGoodsEntry} from './goodsEntry'

/** Offers with which the shop was opened. All of them have room for every lens of the camera. */
const presetOffers = [
  {goodsId: 1, serviceTime: MONTH, salePrice: 7.99, allowDeviceNumber: 4},
  {goodsId: 2, serviceTime: MONTH, salePrice: 4.99, allowDeviceNumber: 2},
]

test.each([
  ['requires as many slots for a multi-lens camera as the smallest preset offer has', {isMultiCamera: true, slots: 2}],
  ['requires no slots for other cameras, which can have all preset offers', {isMultiCamera: false, slots: 0}],
])('%s', (_case, {isMultiCamera, slots}) => {
  const entry = parseGoodsEntry({showGoodsList: presetOffers})
  expect(countRequiredSlots(entry, [{deviceId: 'camera', isMultiCamera}])).toBe(slots)
})
