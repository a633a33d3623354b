import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {formatStrategyDetail} from '../../core/services/plans'
import {getCameraTarget, getModifyTarget, getOriginCamera, getShopTarget} from './detailTargets'

const camera = {deviceId: 'camera', channelId: '0', productId: 'p'}
const otherCamera = {...camera, deviceId: 'other'}
const plan = formatStrategyDetail({
  strategyInfo: {id: 1, operateId: 'o1'},
  deviceList: [{...camera, devPaasFlag: true}, otherCamera],
})

test('opens the shop for the camera that the user came from', () => {
  expect(getShopTarget(getOriginCamera(plan, {...camera, isShare: true}))).toEqual({
    route: 'vipStrategyGoods',
    params: {...camera, isShare: true, devPaasFlag: true},
  })
})

test("doesn't open the shop with the flags of another camera in the plan", () => {
  expect(getShopTarget(getOriginCamera(plan, otherCamera))).toMatchObject({
    params: {isShare: false, devPaasFlag: false},
  })
})

test('opens the camera selection for a purchase if the user came from the list of plans', () => {
  expect(getShopTarget(getOriginCamera(plan, {}))).toMatchObject({route: 'vipStrategyBuySelectDevice'})
})

test("doesn't open the screen of a camera again while it's right below", () => {
  expect(getCameraTarget(camera, camera, camera.deviceId)).toBeUndefined()
})

test.each([
  [
    'another lens of the camera whose screen is right below',
    {tapped: {...camera, channelId: '1'}, deviceIdBelow: camera.deviceId},
  ],
  ['another camera than the one whose screen is right below', {tapped: otherCamera, deviceIdBelow: camera.deviceId}],
  ['a camera if no camera screen is right below', {tapped: camera, deviceIdBelow: ''}],
])('opens the screen of %s', (_case, {tapped, deviceIdBelow}) => {
  const target = getCameraTarget(tapped, camera, deviceIdBelow)
  expect(target).toEqual({route: 'vipStrategyServiceDetail', params: tapped})
})

test.each([
  ['an App Store plan on iOS', {payType: 'ApplePay', system: 'ios', isApplePay: true, isAndroidPayInIOS: false}],
  [
    'an App Store plan on Android',
    {payType: 'applepay', system: 'android', isApplePay: true, isAndroidPayInIOS: false},
  ],
  ['a card plan on iOS', {payType: 'Card', system: 'ios', isApplePay: false, isAndroidPayInIOS: true}],
  ['a card plan on Android', {payType: 'Card', system: 'android', isApplePay: false, isAndroidPayInIOS: false}],
] as const)('passes the payment method of %s on to the screen for changing the plan', (_case, row) => {
  const {payType, system, ...paymentFlags} = row
  simulatePhone({system})
  expect(getModifyTarget({plan, payType}, getOriginCamera(plan, camera))).toMatchObject({
    route: 'vipStrategyGoodsModify',
    params: {...camera, ...paymentFlags, strategyId: plan.strategyId, orderNo: 'o1'},
  })
})
