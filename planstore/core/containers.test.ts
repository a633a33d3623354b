import {RefusalCode} from '@app/payment/core/orderRefusal'
import {afterEach, expect, test} from 'vitest'
import {containers, getContainer, registerContainer, unpayOrder, unregisterContainer} from './containers'

const openContainer = () => registerContainer({enter_from: 'home', params: {}})
afterEach(() => {
  for (const {key} of [...containers()]) unregisterContainer(key)
})

test('gives each container a key of its own, even if two open at once', () => {
  const shop = openContainer()
  const payment = openContainer()
  expect(getContainer(String(shop.key))).toBe(shop)
  expect(getContainer(payment.key)).toBe(payment)
})

test('returns the newest container if no key is given', () => {
  const shop = openContainer()
  const payment = openContainer()
  expect(getContainer()).toBe(payment)
  unregisterContainer(payment.key)
  expect(getContainer()).toBe(shop)
})

// If the user pays an excluded order later, its result doesn't change the container's screens.
test('excludes an unfinished order only from the container whose new order it prevented', () => {
  const shop = openContainer()
  const payment = openContainer()
  const err = {code: String(RefusalCode.Unfinished), data: '{"orderNo":"9001"}'}
  unpayOrder({err, lastRnKey: String(shop.key)})
  expect(shop.exclude).toEqual(['9001'])
  expect(payment.exclude).toEqual([])
})

test.each([
  ['another refusal', {code: RefusalCode.Expired, data: {orderNo: '9001'}}],
  ['an unknown failure', undefined],
])('excludes no order after %s', (_case, err) => {
  const shop = openContainer()
  unpayOrder({err, lastRnKey: shop.key})
  expect(shop.exclude).toEqual([])
})
