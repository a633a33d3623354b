import {afterEach, expect, test} from 'vitest'
import {containers, getContainer, registerContainer, unpayOrder, unregisterContainer} from './containers'

const open = (enter_from: string) => registerContainer({enter_from, params: {}})
afterEach(() => {
  for (const {key} of [...containers()]) unregisterContainer(key)
})

test('keeps two open containers apart, and leaves one open when the other closes', () => {
  const [shop, payment] = [open('home'), open('payment')]
  expect(shop.key).not.toBe(payment.key)
  expect(getContainer()).toBe(payment)
  expect(getContainer(String(shop.key))).toBe(shop)

  unpayOrder({err: {code: '13404', data: '{"orderNo":"9001"}'}, lastRnKey: String(shop.key)})
  unpayOrder({err: {code: 13403, data: {orderNo: '9002'}}, lastRnKey: shop.key})
  unpayOrder({err: undefined, lastRnKey: shop.key})
  unregisterContainer(payment.key)
  expect(containers()).toEqual([{...shop, exclude: ['9001']}])
})
