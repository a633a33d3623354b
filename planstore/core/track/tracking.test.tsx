import {session} from '@app/runtime/session'
import {splitEnterFrom} from '@app/services/base/splitEnterFrom'
import {mockHost} from '@app/workbench/test/mockHost'
import {act, renderHook, waitFor} from '@testing-library/react'
import {beforeEach, expect, test} from 'vitest'
import {toGoods} from '../goods/toGoods'
import {anyServiceTracking} from './anyServiceTracking'
import {createPlanTracking, sendSlide} from './createPlanTracking'
import {formatServiceType, goodsTracking} from './goodsTracking'
import {useLoadReport} from './useLoadReport'

let host: ReturnType<typeof mockHost>
beforeEach(() => {
  host = mockHost({'device/getDeviceInfo?did=camera': {deviceModel: 'Orb'}})
  Object.assign(session, {clientVersion: '9.0.0'})
})
const launch = {enter_from: 'home', params: {}}
const sent = (event: string) => host.records.filter(({event_id}) => event_id === event)

test("adds the container's entry point and the host's camera details to the events of a screen", async () => {
  const tracking = createPlanTracking({launch})
  tracking.sendScreenClick({v_element_id: 'vSetting_save', v_is_shared_device: true, v_app_enter_from: 'other'})
  tracking.sendScreenClick({v_is_shared_device: '1'})
  expect(sent('v_screen_click')).toMatchObject([
    {v_element_id: 'vSetting_save', v_is_shared_device: '1', v_app_enter_from: 'home', v_service_type: 'VIP'},
    {v_app_enter_from: 'home'},
  ])
  expect(sent('v_screen_click')[1]).not.toHaveProperty('v_is_shared_device')

  tracking.sendDeviceServiceManagementView({v_service_level: 'PLUS', deviceInfo: {deviceId: 'camera'}})
  await waitFor(() => expect(sent('v_screen_view_vDeviceServiceManagement')).toHaveLength(1))
  const [view] = sent('v_screen_view_vDeviceServiceManagement')
  expect(view).toMatchObject({v_service_level: 'Plus', v_is_renew: 0, device_model: 'Orb', v_is_shared_device: ''})
  expect(view).not.toHaveProperty('deviceInfo')

  sendSlide({v_page_bottom: 1, timestamp: 1})
  expect(sent('v_screen_slide')[0]).toMatchObject({v_is_shared_device: '', stay_time: 0})
  expect(sent('v_screen_slide')[0]?.timestamp).toBeGreaterThan(1)
})

test('reports only the first load of a screen', async () => {
  const {result} = renderHook(() => useLoadReport({screen: 'vSetting', loadEventName: 'vSettingAsFirst'}))
  act(() => {
    result.current.loadEnded(true, 'cache')
    result.current.loadEnded(false)
  })
  expect(sent('v_screen_loading')).toMatchObject([
    {v_screen_name: 'vSetting', v_loading_status: 1, v_loading_duration: expect.any(Number)},
  ])
  const loaded = {f_screen_name: 'vSettingAsFirst', f_data_type: 'cache', f_render_total: 1}
  await waitFor(() => expect(sent('f_screen_loading')).toMatchObject([loaded]))
})

test('lets a screen choose the fields that identify the plug-in in its load event', async () => {
  const sender = {f_service_type: 'VIP'}
  const {result} = renderHook(() => useLoadReport({screen: 'vStrategySelectDevice', sender}))
  act(() => result.current.loadEnded(true))
  await waitFor(() => expect(sent('f_screen_loading')).toMatchObject([sender]))
  expect(sent('f_screen_loading')[0]).not.toHaveProperty('module')
})

test('reports the offer and the shared camera when the user taps to pay', () => {
  const goods = toGoods({goodsId: 101, grade: 'Plus', allowDeviceNumber: 4, serviceTime: 2_678_400, salePrice: '7.99'})
  const deviceInfo = {deviceId: 'camera', isShare: true, channels: []}
  goodsTracking.sendPayClick({goods, deviceInfo, payType: '1', screenName: 'vPackageGoods', enter_from: 'home'})
  expect(sent('a_pay_click')).toMatchObject([
    {
      v_package_name: 101,
      v_package_duration: '2678400',
      v_pay_amount: 7.99,
      v_service_type: 'VIP',
      v_is_shared_device: '1',
      shareDeviceFlag: true,
      device_code: 'camera',
      rn_name: 'protect-rn',
    },
  ])
})

test.each([
  ['vipStrategy', 'oversea', 'VIP'],
  ['vipStrategy', 'kolvetra', 'vipStrategy'],
  ['aiInsightStrategy', 'oversea', 'aiInsightStrategy'],
] as const)('reports %s in the "%s" shop as %s', (chargeType, environment, name) => {
  expect(formatServiceType(chargeType, environment)).toBe(name)
})

test.each([
  ['home', 'home', ''],
  ['homeAdv17', 'homeAdv', '17'],
  ['homeAdv', 'homeAdv', ''],
  ['homeAdv17Adv18', 'homeAdv', '17'],
])('splits the entry point %s into name and ID', (enterFrom, v_app_enter_from, v_app_enter_from_id) => {
  expect(splitEnterFrom(enterFrom)).toEqual({v_app_enter_from, v_app_enter_from_id})
  anyServiceTracking.sendScreenView({enter_from: enterFrom, deviceId: 'camera'})
  expect(sent('v_screen_view')).toMatchObject([{v_app_enter_from, v_app_enter_from_id, channel_id: '0'}])
})
