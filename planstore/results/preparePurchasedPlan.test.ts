import {session} from '@app/runtime/session'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test, vi} from 'vitest'
import {registerContainer} from '../core/containers'
import {MONTH} from '../core/goods/durations'
import {shouldCheckGuide} from './fetchNextGuide'
import type {ResultType} from './getResultType'
import {parsePayResultParams} from './parsePayResultParams'
import {preparePurchasedPlan} from './preparePurchasedPlan'

const FETCH_CAMERA = 'vas.protect.DeviceStrategyListNeutral'
const FETCH_PLAN = 'vas.protect.StrategyDeviceListNeutral'

const camera = sampleCameras.frontDoor
const strategyId = samplePlans.forFourCameras.id

interface Purchase {
  params?: object
  /** Entry point of the store. */
  enter_from?: string
  /** Order whose plan opens, if it isn't the paid one. */
  planOrderNo?: string
}

/** Opens the plan that was bought for the camera, if there is one. */
async function openPlan({params = {}, enter_from = '', planOrderNo}: Purchase) {
  const dispatch = vi.fn()
  const container = registerContainer({enter_from, params: {}})
  const payment = parsePayResultParams({...camera, strategyId: String(strategyId), ...params})
  const order = {orderNo: payment.orderNo, planOrderNo: planOrderNo ?? payment.orderNo}
  const showPlan = await preparePurchasedPlan(payment, order, {navigation: {dispatch}, container, exit: vi.fn()})
  showPlan?.()
  return {hasPlan: showPlan !== undefined, dispatch}
}

test("saves the question about body-shape detection for later if the user came from the agent's page", async () => {
  const phone = await signIn()
  const cameraWithShapeDetection = {deviceInfo: {deviceOwnerId: session.userId}, extraRights: ['shapeDetection']}
  phone.cloud({answers: {[FETCH_CAMERA]: cameraWithShapeDetection}})
  const {hasPlan} = await openPlan({params: {fromAgentFreePage: true}})
  expect(hasPlan).toBe(true)
  const questionForLater = {deviceId: camera.deviceId, popType: 'chooseConfirm'}
  await expect.poll(() => phone.requests('client.promotion.KeepUserAction')).toMatchObject([{data: questionForLater}])
})

test('opens nothing as long as the order has no plan', async () => {
  const phone = await signIn()
  phone.cloud({answers: {'vas.protect.GetStrategyInfo': {strategyId: null}}})
  // With an order number, the plan is looked up by its order, even if `strategyId` is set.
  const {hasPlan, dispatch} = await openPlan({params: {payOrderNo: '9001'}})
  expect(hasPlan).toBe(false)
  expect(dispatch).not.toHaveBeenCalled()
})

test('shows the new plan after a change in the App Store, even if it only starts with the next period', async () => {
  const phone = await signIn()
  phone.cloud({answers: {'vas.protect.GetStrategyInfo': {strategyId}}})
  const goods = {serviceTime: MONTH}
  // The shop sells every change in the App Store as an upgrade.
  const params = {payOrderNo: '9002', buyType: 'upgrade', goods}
  const {dispatch} = await openPlan({params, planOrderNo: '9001'})
  const strategyRouteInfo = {strategyId, buyType: 'downgrade', goods}
  expect(dispatch.mock.calls).toMatchObject([[{payload: {params: {strategyRouteInfo}}}]])
})

// While the plan has room, the result screen lets the user add cameras, so it opens in place of the agent guide. In a
// promotion, all cameras have been selected already.

interface GuideCase {
  allowDeviceNum: number
  params?: object
  enter_from?: string
  next: string
}
test.each<[string, GuideCase]>([
  ['the agent guide for a plan for one camera', {allowDeviceNum: 1, next: 'AIAgentSettingGuide'}],
  ['the result for a plan with room for a second camera', {allowDeviceNum: 2, next: 'vipStrategyResult'}],
  [
    'the agent guide while the user is adding a camera, even if the plan has room for a second one',
    {allowDeviceNum: 2, enter_from: 'user_add_device', next: 'AIAgentSettingGuide'},
  ],
  [
    'the agent guide after a promotion, even if the plan has room for a second camera',
    {allowDeviceNum: 2, params: {isFromPromotion: 'true'}, next: 'AIAgentSettingGuide'},
  ],
])('opens %s', async (_case, {allowDeviceNum, params, enter_from, next}) => {
  const phone = await signIn()
  const cameraWithAgent = {deviceInfo: {deviceOwnerId: session.userId}, DescriptiveAlert: true}
  const plan = {strategyInfo: {id: strategyId, allowDeviceNum, bindDeviceNum: 1}, deviceList: [camera]}
  phone.cloud({answers: {[FETCH_CAMERA]: cameraWithAgent, [FETCH_PLAN]: plan}})
  const {dispatch} = await openPlan({params, enter_from})
  expect(dispatch.mock.calls).toMatchObject([[{payload: {name: next}}]])
})

// After a plan change, the agent is already set up. A trial paid with the remaining value of the old plan is such a
// change, too.

test('checks whether the agent guide is due after every payment for a new plan', () => {
  const types: ResultType[] = ['pay', 'card', 'free', 'upgrade', 'downgrade', 'iosModifyDiffLevel']
  expect(types.filter(type => shouldCheckGuide(type, false))).toEqual(['pay', 'card', 'free'])
})

test("doesn't check for the agent guide after a trial paid with the remaining value of the old plan", () => {
  expect(shouldCheckGuide('free', true)).toBe(false)
})
