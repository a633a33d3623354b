import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {unusedEvents} from './unusedEvents'

test.each([
  [
    'one coupon',
    {couponId: 12, deviceId: 'camera', sharingDevice: true},
    {v_coupon_id: '[12]', v_is_sharingdevice: 'true'},
  ],
  ['several', {couponId: [1, 2], multicamera: true}, {v_coupon_id: '[1,2]', v_service_multicamera: 'nodevice'}],
  ['none', {deviceId: 'camera', multicamera: 'true'}, {v_coupon_id: '[]', v_service_multicamera: 'true'}],
])('sends the IDs of shown coupons as one string: %s', (_case, coupon, record) => {
  const {records} = mockHost()
  unusedEvents.sendCouponShow(coupon)
  expect(records).toMatchObject([{event_id: 'v_coupon_show', ...record, v_coupon_name: [], rn_name: 'protect-rn'}])
})
