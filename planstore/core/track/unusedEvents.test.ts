import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {unusedEvents} from './unusedEvents'

test.each([
  ['one coupon', {couponId: 12, ids: '[12]'}],
  ['several coupons', {couponId: [1, 2], ids: '[1,2]'}],
  ['no coupon', {couponId: undefined, ids: '[]'}],
])('sends the IDs of shown coupons as one string: %s', (_case, {couponId, ids}) => {
  const {records} = mockHost()
  unusedEvents.sendCouponShow({couponId})
  expect(records).toMatchObject([
    {event_id: 'v_coupon_show', v_coupon_id: ids, v_coupon_name: [], rn_name: 'protect-rn'},
  ])
})

test('reports whether the camera for which a coupon is shown is shared', () => {
  const {records} = mockHost()
  unusedEvents.sendCouponShow({deviceId: 'camera', sharingDevice: true})
  expect(records).toMatchObject([{v_is_sharingdevice: 'true'}])
})

test.each([
  ['a camera with several lenses', {coupon: {deviceId: 'camera', multicamera: 'true'}, expected: 'true'}],
  ['no camera', {coupon: {multicamera: true}, expected: 'nodevice'}],
])('reports whether a coupon is shown for a camera with several lenses: %s', (_case, {coupon, expected}) => {
  const {records} = mockHost()
  unusedEvents.sendCouponShow(coupon)
  expect(records).toMatchObject([{v_service_multicamera: expected}])
})
