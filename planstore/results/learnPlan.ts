import {reportError} from '@app/runtime/errors/reportError'
import {type AgentGuideDecision, askForGuide} from '../common/afterChange/agentGuide'
import {planChanged} from '../common/afterChange/planChanged'
import {hasRoom} from '../core/devices'
import {withLoading} from '../core/loading'
import {getOrderDetail, getStrategyIdByOrder} from '../core/services/orders'
import {type BoundPlan, requestStrategyDetail} from '../core/services/plans'
import type {Device, DeviceRef, Id} from '../core/types'
import {mayNeedGuide, type Paid} from './afterPayment'
import type {Confirmed} from './confirmPayment'
import type {PayResultPage} from './readPayResult'

export interface Learnt extends Pick<Paid, 'type' | 'strategyId' | 'settledByResidual'> {
  /** Guides that are due, and the camera that they're for. */
  guide?: (AgentGuideDecision & {device: Partial<DeviceRef>}) | undefined
  /** Whether the agent's guide is due and the plan has room for more cameras. */
  isForMore: boolean
}

const ownDevices = ({device}: PayResultPage): Device[] => (device.deviceId ? [device as Device] : [])

/**
 * Updates the cameras and the host after a purchase. If the plan can't be fetched, only the camera from the screen's
 * parameters is updated.
 */
async function spread(page: PayResultPage, plan: Promise<BoundPlan>): Promise<void> {
  const common = {enterFrom: page.enterFrom, freeOffers: page.type === 'free', language: true}
  try {
    const {strategyId, bindedDevices, rightList} = await plan
    planChanged({...common, plan: strategyId, devices: bindedDevices, rights: rightList})
  } catch (failure) {
    reportError(failure)
    planChanged({...common, devices: ownDevices(page), rights: []})
  }
}

async function isSettledByResidual(orderNo: string): Promise<boolean> {
  if (!orderNo) return false
  try {
    return (await getOrderDetail({orderNo})).remark === 'deduction'
  } catch (failure) {
    // The user has paid and must get to a result. At worst, they see the one for a free plan first.
    reportError(failure)
    return false
  }
}

/** Checks which guides are due for the screen's camera, or else for the plan's only camera. */
async function askGuide(page: PayResultPage, plan: Promise<BoundPlan>): Promise<Learnt['guide']> {
  const {device, isShare, batchBuy, enterFrom} = page
  if (batchBuy === 'true') return undefined
  if (device.deviceId) return {device, ...(await askForGuide(device as DeviceRef, isShare, enterFrom))}
  const cameras = await plan.then(
    ({bindedDevices}) => bindedDevices,
    () => [],
  )
  const [only] = cameras
  if (!only || cameras.length > 1) return undefined
  const {deviceId, channelId, productId} = only
  return {device: {deviceId, channelId, productId}, ...(await askForGuide(only, false, enterFrom))}
}

async function planOf(page: PayResultPage, confirmed: Confirmed['status']): Promise<Id | undefined> {
  if (page.strategyId && !page.orderNo) return page.strategyId
  const orderNo = confirmed === 'downgrade' ? page.operateNo : page.orderNo
  try {
    return (await getStrategyIdByOrder({orderNo})).strategyId
  } catch (failure) {
    reportError(failure)
    return undefined
  }
}

/** Fetches the purchased plan and what decides the next screen. Resolves to undefined if the plan doesn't exist yet. */
export async function learnPlan(page: PayResultPage, confirmed: Confirmed['status']): Promise<Learnt | undefined> {
  const strategyId = await planOf(page, confirmed)
  if (strategyId === undefined) {
    const devices = ownDevices(page)
    if (devices.length) planChanged({devices, rights: [], enterFrom: page.enterFrom, freeOffers: page.type === 'free'})
    return undefined
  }
  const plan = requestStrategyDetail({id: strategyId})
  void spread(page, plan)
  const {type} = page
  const asked = isSettledByResidual(page.orderNo)
  // Wait for the order's remark only after a trial: otherwise the guide doesn't depend on it.
  const settledByResidual = type === 'free' && (await asked)
  const isAsked = page.isFromAgentPage || mayNeedGuide(type, settledByResidual)
  const guide = isAsked ? await withLoading(askGuide(page, plan)) : undefined
  const isForMore = type === 'pay' && guide?.needAiAgentGuide === true && (await plan.then(hasRoom, () => false))
  return {type, strategyId, settledByResidual: await asked, guide, isForMore}
}
