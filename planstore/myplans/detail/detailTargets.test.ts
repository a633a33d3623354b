import {expect, test, vi} from 'vitest'
import {formatStrategyDetail} from '../../core/services/plans'
import {getCameraTarget, getModifyTarget, getOriginCamera, getShopTarget} from './detailTargets'

const phone = vi.hoisted(() => ({isIos: true}))
vi.mock('@app/runtime/phone/isAndroid', () => ({isIos: () => phone.isIos}))

const plan = formatStrategyDetail({
  strategyInfo: {id: 1, operateId: 'o1'},
  deviceList: [{deviceId: 'camera', channelId: '0', devPaasFlag: true}, {deviceId: 'other'}],
})
const camera = {deviceId: 'camera', channelId: '0', productId: 'p'}
const fromCamera = getOriginCamera(plan, {...camera, isShare: true})
const fromList = getOriginCamera(plan, {})

test('opens the shop for the camera that the user came from, or else the camera selection', () => {
  expect(getShopTarget(fromCamera)).toEqual({
    route: 'vipStrategyGoods',
    params: {...camera, isShare: true, devPaasFlag: true},
  })
  expect(getShopTarget(getOriginCamera(plan, {deviceId: 'other'}))).toMatchObject({
    params: {isShare: false, devPaasFlag: false},
  })
  expect(getShopTarget(fromList)).toMatchObject({route: 'vipStrategyBuySelectDevice'})
})

test.each([
  ['the camera whose screen is right below', camera, fromCamera, false],
  ['another lens of that camera', {...camera, channelId: '1'}, fromCamera, true],
  ['another camera', {...camera, deviceId: 'other'}, fromCamera, true],
  ['a camera if the user came from the list of plans', camera, fromList, true],
])('decides whether to open the screen of %s', (_case, tapped, from, opens) => {
  const target = {route: 'vipStrategyServiceDetail', params: tapped}
  expect(getCameraTarget(tapped, from)).toEqual(opens ? target : undefined)
})

test.each([
  ['App Store', 'ApplePay', true, {isApplePay: true, isAndroidPayInIOS: false}],
  ['card, on iOS', 'Card', true, {isApplePay: false, isAndroidPayInIOS: true}],
  ['card, on Android', 'Card', false, {isApplePay: false, isAndroidPayInIOS: false}],
  ['App Store, on Android', 'applepay', false, {isApplePay: true, isAndroidPayInIOS: false}],
])('opens the screen for changing a plan according to its payment method: %s', (_case, payType, isIos, way) => {
  phone.isIos = isIos
  expect(getModifyTarget({plan, payType}, fromCamera)).toMatchObject({
    route: 'vipStrategyGoodsModify',
    params: {...camera, ...way, strategyId: plan.strategyId, orderNo: 'o1'},
  })
})
