import {reportError} from '@app/runtime/errors/reportError'
import {type AgentGuideDecision, fetchGuideDecision} from '../common/planChange/agentGuide'
import {handlePlanChange} from '../common/planChange/handlePlanChange'
import {hasRoom} from '../core/devices'
import {withLoading} from '../core/loading'
import {getOrderDetail, getStrategyIdByOrder} from '../core/services/orders'
import {type BoundPlan, requestStrategyDetail} from '../core/services/plans'
import type {Device, DeviceRef, Id} from '../core/types'
import type {PaymentConfirmation} from './confirmPayment'
import {type ConfirmedPurchase, shouldCheckGuide} from './getNextScreen'
import type {PayResultScreenParams} from './parsePayResultParams'

export interface PurchasedPlan extends Pick<ConfirmedPurchase, 'type' | 'strategyId' | 'isPaidByResidualValue'> {
  /** Guides that are due, and the camera that they're for. */
  guide?: (AgentGuideDecision & {device: Partial<DeviceRef>}) | undefined
  /** Whether the agent's guide is due after a regular purchase and the plan has room for more cameras. */
  hasRoomForMore: boolean
}

const getRouteDevices = ({device}: PayResultScreenParams): Device[] => (device.deviceId ? [device as Device] : [])

/**
 * Refreshes the cameras and notifies the host after a purchase. If the plan can't be fetched, only the camera from the
 * screen's parameters is refreshed.
 */
async function notifyPlanChange(page: PayResultScreenParams, plan: Promise<BoundPlan>): Promise<void> {
  const common = {enterFrom: page.enterFrom, refreshesFreeOffers: page.type === 'free', updatesAlertLanguage: true}
  try {
    const {strategyId, bindedDevices, rightList} = await plan
    handlePlanChange({...common, plan: strategyId, devices: bindedDevices, rights: rightList})
  } catch (failure) {
    reportError(failure)
    handlePlanChange({...common, devices: getRouteDevices(page), rights: []})
  }
}

async function fetchIsPaidByResidualValue(orderNo: string): Promise<boolean> {
  if (!orderNo) return false
  try {
    return (await getOrderDetail({orderNo})).remark === 'deduction'
  } catch (failure) {
    // Show a result even so, because the user has paid. At worst, it's the one for a free plan.
    reportError(failure)
    return false
  }
}

/** Checks which guides are due for the camera in the screen's parameters, or else for the plan's only camera. */
async function fetchDueGuides(page: PayResultScreenParams, plan: Promise<BoundPlan>): Promise<PurchasedPlan['guide']> {
  const {device, isShare, batchBuy, enterFrom} = page
  if (batchBuy === 'true') return undefined
  if (device.deviceId) return {device, ...(await fetchGuideDecision(device as DeviceRef, isShare, enterFrom))}
  const cameras = await plan.then(
    ({bindedDevices}) => bindedDevices,
    () => [],
  )
  const [only] = cameras
  if (!only || cameras.length > 1) return undefined
  const {deviceId, channelId, productId} = only
  return {device: {deviceId, channelId, productId}, ...(await fetchGuideDecision(only, false, enterFrom))}
}

async function fetchPlanId(
  page: PayResultScreenParams,
  paymentStatus: PaymentConfirmation['status'],
): Promise<Id | undefined> {
  if (page.strategyId && !page.orderNo) return page.strategyId
  const orderNo = paymentStatus === 'downgrade' ? page.operateNo : page.orderNo
  try {
    return (await getStrategyIdByOrder({orderNo})).strategyId
  } catch (failure) {
    reportError(failure)
    return undefined
  }
}

/** Fetches what decides which screen follows a purchase. Resolves to undefined if the plan can't be found yet. */
export async function fetchPurchasedPlan(
  page: PayResultScreenParams,
  paymentStatus: PaymentConfirmation['status'],
): Promise<PurchasedPlan | undefined> {
  const strategyId = await fetchPlanId(page, paymentStatus)
  if (strategyId === undefined) {
    const devices = getRouteDevices(page)
    if (devices.length)
      handlePlanChange({devices, rights: [], enterFrom: page.enterFrom, refreshesFreeOffers: page.type === 'free'})
    return undefined
  }
  const plan = requestStrategyDetail({id: strategyId})
  void notifyPlanChange(page, plan)
  const {type} = page
  const residualValueRequest = fetchIsPaidByResidualValue(page.orderNo)
  // Only a trial's guide depends on how the order was paid, so other purchases fetch theirs without waiting for it.
  const isPaidByResidualValue = type === 'free' && (await residualValueRequest)
  const mayNeedGuide = page.isFromAgentPage || shouldCheckGuide(type, isPaidByResidualValue)
  const guide = mayNeedGuide ? await withLoading(fetchDueGuides(page, plan)) : undefined
  const hasRoomForMore = type === 'pay' && guide?.needAiAgentGuide === true && (await plan.then(hasRoom, () => false))
  return {type, strategyId, isPaidByResidualValue: await residualValueRequest, guide, hasRoomForMore}
}
