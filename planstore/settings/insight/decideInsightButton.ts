import {isSameId} from '@app/runtime/parse/isSameId'
import {hasFreeOffer} from '../../common/landing/decideDeviceLanding'
import {groupLenses} from '../../core/devices'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {isCloudPlanActive} from '../../core/records/planActive'
import type {DeviceStrategyStatus, StrategyInfo} from '../../core/records/types'
import type {Device, DeviceRef} from '../../core/types'

type Camera = DeviceRef & {multiViewNum: number}

/** What the AI insight button offers, depending on the user's cameras and plans. `default` only leaves the screen. */
export type InsightButton =
  | {kind: 'free'; camera: Camera}
  | {kind: 'buyOneDevice'; camera: Camera}
  | {kind: 'upgrade'; camera: Camera; plan: StrategyInfo}
  | {kind: 'buyMultiDevice'}
  | {kind: 'default'}

interface InsightRequests {
  userId: unknown
  fetchStatus(camera: Device): Promise<DeviceStrategyStatus>
  /** Whether a plan with auto-renewal can be upgraded to Pro. */
  canUpgradeToPro(plan: StrategyInfo): Promise<boolean>
}

/** Decides what the button offers, and fetches only the data that the decision needs. */
export async function decideInsightButton(
  devices: Device[],
  {userId, fetchStatus, canUpgradeToPro}: InsightRequests,
): Promise<InsightButton> {
  const [device, ...otherDevices] = groupLenses(devices, 'atFirstLens')
  if (!device) return {kind: 'default'}
  if (otherDevices.length > 0) return {kind: 'buyMultiDevice'}

  const status = await fetchStatus(device)
  // A camera with unlimited mobile data can't have a plan.
  if (status.unlimitedFlowFlag) return {kind: 'default'}
  const {deviceInfo, strategyList} = status
  const camera = {...pickDeviceRef(device), multiViewNum: deviceInfo.multiViewNum}

  if (!isCloudPlanActive(status.strategyStatus)) {
    const isFirstPeriodFree = status.freeStrategyStatus === 'using' && status.firstPeriodFree
    const isFree = hasFreeOffer(status) || isFirstPeriodFree
    return {kind: isFree ? 'free' : 'buyOneDevice', camera}
  }
  if (!deviceInfo.supportAiInsight) return {kind: 'default'}

  const isMine = (ownerId: unknown) => isSameId(String(ownerId), String(userId))
  const [plan] = strategyList
  if (plan?.renewFlag) {
    const canUpgrade = isMine(plan.strategyOwnerId) && (await canUpgradeToPro(plan))
    return canUpgrade ? {kind: 'upgrade', camera, plan} : {kind: 'default'}
  }
  const isPro = plan?.grade?.toLowerCase() === 'pro'
  const canBuy = isMine(deviceInfo.deviceOwnerId) && !isPro
  return canBuy ? {kind: 'buyOneDevice', camera} : {kind: 'default'}
}
