import {reportError} from '@app/runtime/errors/reportError'
import {showOpenFailure} from '@app/services/base/showOpenFailure'
import type {AgentGuideDecision} from '../common/planChange/agentGuide'
import {handlePlanChange} from '../common/planChange/handlePlanChange'
import {startModule} from '../core/bridge'
import {withLoading} from '../core/loading'
import {getOrderDetail, getStrategyIdByOrder} from '../core/services/orders'
import {type BoundPlan, requestStrategyDetail} from '../core/services/plans'
import {KeepUserAction} from '../core/services/resources'
import type {Device, Id} from '../core/types'
import type {PaidOrder} from './confirmPayment'
import {decideNextScreens} from './decideNextScreens'
import {fetchDueGuides, fetchNextGuide, shouldCheckGuide} from './fetchNextGuide'
import type {PayResultScreenParams} from './parsePayResultParams'
import {type ResultScreenContext, showNextScreens} from './showNextScreens'

async function fetchPlanId(payment: PayResultScreenParams, {orderNo, planOrderNo}: PaidOrder): Promise<Id | undefined> {
  // Only a downgrade that needs no payment has no order. Otherwise, the order may have created another plan.
  if (payment.strategyId && !orderNo) return payment.strategyId
  try {
    const {strategyId} = await getStrategyIdByOrder({orderNo: planOrderNo})
    return strategyId
  } catch (failure) {
    reportError(failure)
    return undefined
  }
}

const getPaymentCameras = ({device}: PayResultScreenParams): Device[] => (device.deviceId ? [device as Device] : [])

/**
 * Refreshes the camera from the screen's parameters, if there is one, while the purchased plan can't be found. Unlike
 * `announcePlan`, leaves the language of alerts alone, because there may be no new plan yet.
 */
function announceUnknownPlan(payment: PayResultScreenParams): void {
  const devices = getPaymentCameras(payment)
  if (devices.length === 0) return
  handlePlanChange({
    devices,
    rights: [],
    enterFrom: payment.enterFrom,
    refreshesFreeOffers: payment.type === 'free',
  })
}

/** Fetches a plan. Resolves to undefined if the request fails. */
async function tryFetchPlan(id: Id): Promise<BoundPlan | undefined> {
  try {
    return await requestStrategyDetail({id})
  } catch (failure) {
    reportError(failure)
    return undefined
  }
}

/**
 * Refreshes the cameras and notifies the host after a purchase. If the plan exists but couldn't be fetched, only the
 * camera from the screen's parameters is refreshed.
 */
function announcePlan(payment: PayResultScreenParams, plan: BoundPlan | undefined): void {
  handlePlanChange({
    plan: plan?.strategyId,
    devices: plan?.bindedDevices ?? getPaymentCameras(payment),
    rights: plan?.rightList ?? [],
    enterFrom: payment.enterFrom,
    refreshesFreeOffers: payment.type === 'free',
    updatesAlertLanguage: true,
  })
}

/** Returns the user to the host app's page for agents, which sent them here to buy a plan. */
function returnToAgent({device}: PayResultScreenParams, guides: AgentGuideDecision | undefined): void {
  const {deviceId, productId, channelId} = device
  if (guides?.needShapeDetectionGuide) {
    // Saves the question about body shapes for later.
    KeepUserAction({deviceId, productId, popType: 'chooseConfirm'}).catch(reportError)
  }
  startModule({
    mk: 'AISmartScene',
    mn: 'ActivationResult',
    ext: {enter_from: 'vas', pid: productId, did: deviceId, cid: channelId},
    bundleVersion: '9.6.0.0',
    statusBarStyle: '0',
  }).catch(showOpenFailure)
}

async function fetchIsPaidByResidualValue(orderNo: string): Promise<boolean> {
  if (!orderNo) return false
  try {
    const {remark} = await getOrderDetail({orderNo})
    return remark === 'deduction'
  } catch (failure) {
    // The user has paid, so show a result anyway. For a trial paid with remaining value, it's that of a free plan.
    reportError(failure)
    return false
  }
}

/**
 * Prepares the next step after a payment. Resolves to a function that shows the purchased plan or returns the user to
 * the agent, or to undefined if the order has no plan yet.
 */
export async function preparePurchasedPlan(
  payment: PayResultScreenParams,
  order: PaidOrder,
  context: ResultScreenContext,
): Promise<(() => void) | undefined> {
  const strategyId = await fetchPlanId(payment, order)
  if (!strategyId) {
    announceUnknownPlan(payment)
    return undefined
  }
  const planRequest = tryFetchPlan(strategyId)
  // The cameras have a new plan even if the user leaves before the next screen opens.
  void planRequest.then(plan => announcePlan(payment, plan))

  if (payment.isFromAgentPage) {
    const guides = await withLoading(fetchDueGuides(payment, planRequest))
    return () => returnToAgent(payment, guides)
  }
  const {launch} = context.container
  const {orderNo} = order
  const residualValueRequest = fetchIsPaidByResidualValue(orderNo)
  // Only a trial's guide depends on how the order was paid, so other purchases fetch theirs without waiting for it.
  const isTrialPaidByResidualValue = payment.type === 'free' && (await residualValueRequest)
  const needsGuideCheck = shouldCheckGuide(payment.type, isTrialPaidByResidualValue)
  const guide = needsGuideCheck ? await fetchNextGuide(payment, planRequest, launch) : undefined
  const plan = {strategyId, orderNo, isPaidByResidualValue: await residualValueRequest, guide}
  // The shop sells every change in the App Store as an upgrade. If the current plan's order opens, the new plan only
  // starts with the next period, as after a downgrade.
  const isDowngrade = payment.type === 'upgrade' && order.planOrderNo !== orderNo
  const nextScreens = decideNextScreens(isDowngrade ? {...payment, type: 'downgrade'} : payment, plan, launch)
  return () => showNextScreens(nextScreens, payment, context)
}
