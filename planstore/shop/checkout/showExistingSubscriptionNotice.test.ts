import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test, vi} from 'vitest'
import {fetchAppStoreAvailability} from '../../core/appStore/appStore'
import {registerContainer} from '../../core/containers'
import {toGoods} from '../../core/goods/toGoods'
import type {NavigationTarget} from '../../core/navigation'
import type {ChargeType, DeviceRef} from '../../core/types'
import {showExistingSubscriptionNotice} from './showExistingSubscriptionNotice'

await initI18n({tables: planStoreTables}, 'en-US')

interface Refused {
  camera: DeviceRef
  grade: string
  chargeType?: ChargeType
  /** Plan and order named in the server's refusal. */
  strategyId?: number
  orderNo?: string
  isWithoutAppStore?: boolean
  /** The user's add-on plans. */
  addOns?: object[]
}
const {withPlusAppStorePlan, withFreePlanOffer} = sampleCameras
const {forFourCameras, basicInAppStore, plusInAppStore} = samplePlans
const addOn = {id: 7, orderId: 'o7', grade: 'Basic', serviceTime: 2_678_400, bindDeviceList: [{deviceId: 'other'}]}
const ofPlus = 'You already have a subscription to the Plus plan. Do you want to view it?'

test.each<[string, Refused, RegExp | string, string, unknown]>([
  [
    'the camera has a plan',
    {camera: withPlusAppStorePlan, grade: 'Basic'},
    ofPlus,
    'StrategyDetail',
    plusInAppStore.id,
  ],
  [
    'a plan can be upgraded to include the camera',
    {camera: withFreePlanOffer, grade: 'Basic'},
    /upgrade/i,
    'UpgradeForChannel',
    basicInAppStore.id,
  ],
  [
    'an App Store plan could be upgraded, but the page sells outside the App Store',
    {camera: withFreePlanOffer, grade: 'Basic', isWithoutAppStore: true, strategyId: forFourCameras.id},
    ofPlus,
    'StrategyDetail',
    String(forFourCameras.id),
  ],
  [
    "only the server's refusal names the plan",
    {camera: withFreePlanOffer, grade: 'Pro', strategyId: forFourCameras.id},
    ofPlus,
    'StrategyDetail',
    String(forFourCameras.id),
  ],
  [
    'the add-on has room for the camera',
    {
      camera: withFreePlanOffer,
      grade: 'Basic',
      chargeType: 'aiInsightStrategy',
      addOns: [{...addOn, allowDeviceNum: 2, bindDeviceNum: 1}],
    },
    /AI Insight/,
    'AI Insight',
    'o7',
  ],
  [
    "the add-on has no room and can't be upgraded",
    {
      camera: withFreePlanOffer,
      grade: 'Basic',
      chargeType: 'aiInsightStrategy',
      orderNo: 'o7',
      addOns: [{...addOn, allowDeviceNum: 1, bindDeviceNum: 1}],
    },
    /subscription to the AI Insight plan/,
    'AI Insight',
    'o7',
  ],
  [
    "only the server's refusal names the add-on, whose ID is also that of a cloud plan",
    {
      camera: withFreePlanOffer,
      grade: 'Basic',
      chargeType: 'aiInsightStrategy',
      strategyId: forFourCameras.id,
      orderNo: 'o8',
      addOns: [],
    },
    /subscription to the AI Insight plan/,
    'AI Insight',
    'o8',
  ],
])("offers the next step to a user who can't subscribe twice: %s", async (_case, refused, words, place, plan) => {
  const {camera, grade, chargeType = 'vipStrategy', strategyId, orderNo, isWithoutAppStore, addOns: items} = refused
  const phone = await signIn()
  if (items) phone.cloud({answers: {'vas.aiInsight.UserStrategyPageListFilter': {items}}})
  await fetchAppStoreAvailability()
  const container = registerContainer({enter_from: 'test', params: {}})
  const ask = vi.fn()
  const went = vi.fn()
  const openGoodsRoute = (place: string, params?: object) => went(place, Object(params).strategyId)
  const go = (target: NavigationTarget) => went('AI Insight', Object(target.params).ext.orderId)
  container.dialogs.question = {ask}
  const failure = {code: 13551, data: {strategyId, orderNo}}
  await showExistingSubscriptionNotice(
    {failure, isWithoutAppStore, goods: toGoods({grade}), devices: [camera], chargeType, openGoodsRoute, go},
    container,
  )
  const [question] = ask.mock.calls[0] ?? []
  expect(question.content).toEqual(typeof words === 'string' ? words : expect.stringMatching(words))
  question.onConfirm()
  expect(went).toHaveBeenCalledWith(place, plan)
})
