import {reportError} from '@app/runtime/errors/reportError'
import {isSameId} from '@app/runtime/parse/isSameId'
import {session} from '@app/runtime/session'
import {getCachedStatus} from '../../core/caches'
import type {NavigationTarget} from '../../core/navigation'
import {type DeviceStrategyStatus, RightsKey} from '../../core/records/types'
import {fetchDeviceStatus} from '../../core/services/device'
import {supportToAiAgentSetting} from '../../core/settings/versionGates'
import type {DeviceRef} from '../../core/types'

/** Guides that a camera's owner should see after a plan has started. */
export interface AgentGuideDecision {
  needAiAgentGuide: boolean
  needShapeDetectionGuide: boolean
}
const noGuides: AgentGuideDecision = {needAiAgentGuide: false, needShapeDetectionGuide: false}

const getGuideDecision = ({deviceInfo, DescriptiveAlert, extraRights}: DeviceStrategyStatus): AgentGuideDecision =>
  isSameId(deviceInfo.deviceOwnerId, session.userId)
    ? {needAiAgentGuide: DescriptiveAlert, needShapeDetectionGuide: extraRights.includes(RightsKey.shapeDetection)}
    : noGuides

/** Returns the guides to show for a camera, based on its cached plan status. Undefined if nothing is cached. */
export function getCachedGuideDecision(device: DeviceRef): AgentGuideDecision | undefined {
  if (!supportToAiAgentSetting()) return noGuides
  const cachedStatus = getCachedStatus(device)
  return cachedStatus && getGuideDecision(cachedStatus)
}

/** Fetches which guides to show for a camera. If the request fails, returns `fallback`, by default no guides. */
export async function fetchGuideDecision(
  device: DeviceRef,
  isShare = false,
  enterFrom = '',
  fallback = noGuides,
): Promise<AgentGuideDecision> {
  if (!device.deviceId || isShare || !supportToAiAgentSetting()) return noGuides
  try {
    return getGuideDecision(await fetchDeviceStatus(device, enterFrom))
  } catch (failure) {
    reportError(failure)
    return fallback
  }
}

/** Returns the navigation target for the agent guide. `pageType` is how the user got the plan. */
export const getGuideTarget = (
  {deviceId, channelId, productId}: DeviceRef,
  pageType: 'free' | 'enable' | 'purchase',
  answer: AgentGuideDecision,
) =>
  ({
    route: 'AIAgentSettingGuide',
    params: {deviceId, channelId, productId, pageType, ...answer},
  }) satisfies NavigationTarget
