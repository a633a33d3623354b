import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test, vi} from 'vitest'
import {getPlanDetailsTarget} from '../../common/plans/getPlanDetailsTarget'
import {fetchAppStoreAvailability} from '../../core/appStore/appStore'
import {type DialogQuestion, registerContainer} from '../../core/containers'
import {toGoods} from '../../core/goods/toGoods'
import type {ChargeType, DeviceRef} from '../../core/types'
import {showExistingSubscriptionNotice} from './showExistingSubscriptionNotice'

await initI18n({tables: planStoreTables}, 'en-US')

const SECOND_SUBSCRIPTION = 13551

interface RefusedPurchase {
  camera: DeviceRef
  grade?: string
  chargeType?: ChargeType
  isWithoutAppStore?: boolean
  /** Existing plan and its order, if the server's refusal names them. */
  refusedFor?: {strategyId?: number; orderNo?: string}
}

/** Shows the notice for a refused purchase. Returns its text, and what opens if the user agrees. */
async function agreeToNotice(purchase: RefusedPurchase) {
  const {camera, grade = 'Basic', chargeType = 'vipStrategy', isWithoutAppStore, refusedFor = {}} = purchase
  // The plan store does this at startup. Without it, the App Store counts as unavailable.
  await fetchAppStoreAvailability()
  const container = registerContainer({enter_from: 'test', params: {}})
  const ask = vi.fn<(question: DialogQuestion) => void>()
  container.dialogs.question = {ask}
  const openGoodsRoute = vi.fn()
  const go = vi.fn()
  await showExistingSubscriptionNotice(
    {
      failure: {code: SECOND_SUBSCRIPTION, data: refusedFor},
      isWithoutAppStore,
      goods: toGoods({grade}),
      devices: [camera],
      chargeType,
      openGoodsRoute,
      go,
    },
    container,
  )
  const question = ask.mock.calls[0]?.[0]
  question?.onConfirm?.()
  return {content: question?.content, openGoodsRoute, go}
}

const {withPlusAppStorePlan, withFreePlanOffer: cameraWithoutPlan} = sampleCameras
const {basicInAppStore, plusInAppStore} = samplePlans
/** Plus plan that the server names in some refusals. It wasn't bought in the App Store. */
const refusedForPlan = samplePlans.forFourCameras
const viewPlusPlan = 'You already have a subscription to the Plus plan. Do you want to view it?'

test.each<[string, {purchase: RefusedPurchase; content: string | RegExp; route: string; strategyId: unknown}]>([
  [
    "to view the camera's own plan",
    {
      purchase: {camera: withPlusAppStorePlan},
      content: viewPlusPlan,
      route: 'StrategyDetail',
      strategyId: plusInAppStore.id,
    },
  ],
  [
    'to upgrade their App Store plan of the same grade so that it includes the camera',
    {
      purchase: {camera: cameraWithoutPlan, grade: 'Basic'},
      content: /upgrade/i,
      route: 'UpgradeForChannel',
      strategyId: basicInAppStore.id,
    },
  ],
  [
    'to view the plan named by the server, not upgrade their App Store plan, if the page sells outside the App Store',
    {
      purchase: {
        camera: cameraWithoutPlan,
        grade: 'Basic',
        isWithoutAppStore: true,
        refusedFor: {strategyId: refusedForPlan.id},
      },
      content: viewPlusPlan,
      route: 'StrategyDetail',
      // IDs from refusals are converted to strings.
      strategyId: String(refusedForPlan.id),
    },
  ],
  [
    'to view the plan named by the server if the user has no App Store plan of this grade',
    {
      purchase: {camera: cameraWithoutPlan, grade: 'Pro', refusedFor: {strategyId: refusedForPlan.id}},
      content: viewPlusPlan,
      route: 'StrategyDetail',
      strategyId: String(refusedForPlan.id),
    },
  ],
])("offers a user who can't subscribe twice %s", async (_case, {purchase, content, route, strategyId}) => {
  await signIn()
  const notice = await agreeToNotice(purchase)
  expect(notice.content).toMatch(content)
  expect(notice.openGoodsRoute).toHaveBeenCalledWith(route, expect.objectContaining({strategyId}))
})

/** AI add-on for another camera. */
const addOn = {
  id: 7,
  orderId: 'o7',
  grade: 'Basic',
  serviceTime: 2_678_400,
  bindDeviceNum: 1,
  bindDeviceList: [{deviceId: 'other'}],
}

test.each<[string, {addOns: object[]; refusedFor?: RefusedPurchase['refusedFor']; content: RegExp; orderId: string}]>([
  [
    'that has room for the camera',
    {
      addOns: [{...addOn, allowDeviceNum: 2}],
      content: /an AI Insight plan that can cover this camera/,
      orderId: addOn.orderId,
    },
  ],
  [
    "that has no room, as add-ons can't be upgraded to more cameras",
    {
      addOns: [{...addOn, allowDeviceNum: 1}],
      refusedFor: {orderNo: addOn.orderId},
      content: /subscription to the AI Insight plan/,
      orderId: addOn.orderId,
    },
  ],
  [
    "that only the server's refusal names, even if a cloud plan has the same ID",
    {
      addOns: [],
      refusedFor: {strategyId: refusedForPlan.id, orderNo: 'o8'},
      content: /subscription to the AI Insight plan/,
      orderId: 'o8',
    },
  ],
])('offers to view an existing add-on %s', async (_case, {addOns, refusedFor, content, orderId}) => {
  const phone = await signIn()
  phone.cloud({answers: {'vas.aiInsight.UserStrategyPageListFilter': {items: addOns}}})
  const notice = await agreeToNotice({camera: cameraWithoutPlan, chargeType: 'aiInsightStrategy', refusedFor})
  expect(notice.content).toMatch(content)
  expect(notice.go).toHaveBeenCalledWith(getPlanDetailsTarget({hubStrategyKind: 'aiInsight', orderId}))
})
