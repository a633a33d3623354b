import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {MONTH} from '../goods/durations'
import {toGoods} from '../goods/toGoods'
import {formatServiceType, goodsTracking} from './goodsTracking'

test('reports the offer and the shared camera when the user taps to pay', () => {
  const {records} = mockHost()
  const goods = toGoods({goodsId: 101, grade: 'Plus', allowDeviceNumber: 4, serviceTime: MONTH, salePrice: '7.99'})
  const deviceInfo = {deviceId: 'camera', isShare: true, channels: []}
  goodsTracking.sendPayClick({goods, deviceInfo, payType: '1', screenName: 'vPackageGoods', enter_from: 'home'})
  expect(records).toMatchObject([
    {
      event_id: 'a_pay_click',
      v_package_name: 101,
      v_package_duration: String(MONTH),
      v_pay_amount: 7.99,
      v_service_type: 'VIP',
      v_is_shared_device: '1',
      shareDeviceFlag: true,
      device_code: 'camera',
      rn_name: 'protect-rn',
    },
  ])
})

// Only the cloud plans of the international shop ("oversea") have a name of their own in analytics.
test.each([
  ['vipStrategy', 'oversea', 'VIP'],
  ['vipStrategy', 'kolvetra', 'vipStrategy'],
  ['aiInsightStrategy', 'oversea', 'aiInsightStrategy'],
] as const)('reports %s in the "%s" shop as %s', (chargeType, environment, name) => {
  expect(formatServiceType(chargeType, environment)).toBe(name)
})
