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
  /** What is due on which camera. */
  guide?: (AgentGuideDecision & {device: Partial<DeviceRef>}) | undefined
  /** The guide is due, and the plan was bought for more cameras than it has yet. */
  isForMore: boolean
}

const ownDevices = ({device}: PayResultPage): Device[] => (device.deviceId ? [device as Device] : [])

/** Tells cameras and the host of the new plan. Those of the page stand in for those of a plan that can't be read. */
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
    // The user has paid and is to arrive; at worst the result names the free plan first.
    reportError(failure)
    return false
  }
}

/** The guide is for the page's camera, or for the only one of the plan. */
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

/** Finds the plan that was bought, and what is to be shown of it. Nothing when the plan is not there yet. */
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
  // Only for a trial does the order's remark decide whether the guide is due.
  const settledByResidual = type === 'free' && (await asked)
  const isAsked = page.isFromAgentPage || mayNeedGuide(type, settledByResidual)
  const guide = isAsked ? await withLoading(askGuide(page, plan)) : undefined
  const isForMore = type === 'pay' && guide?.needAiAgentGuide === true && (await plan.then(hasRoom, () => false))
  return {type, strategyId, settledByResidual: await asked, guide, isForMore}
}
