import {reportError} from '@app/runtime/errors/reportError'
import {isSameId} from '@app/runtime/parse/isSameId'
import {session} from '@app/runtime/session'
import {getCachedStatus} from '../../core/caches'
import type {Container, LaunchFields} from '../../core/containers'
import {isAddDeviceAiAgentSettingGuide, isAddDeviceFreeTrialActivate} from '../../core/entryPoints'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {type DeviceStrategyStatus, RightsKey} from '../../core/records/types'
import {fetchDeviceStatus} from '../../core/services/device'
import {supportToAiAgentSetting} from '../../core/settings/versionGates'
import type {DeviceRef} from '../../core/types'
import {getBaseRoute, type RouteEntry, resetTo} from './payNavigation'

/** Guides that a camera's owner should see after a plan has started. */
export interface AgentGuideDecision {
  needAiAgentGuide: boolean
  needShapeDetectionGuide: boolean
}

const noGuides: AgentGuideDecision = {needAiAgentGuide: false, needShapeDetectionGuide: false}

function getGuideDecision({deviceInfo, DescriptiveAlert, extraRights}: DeviceStrategyStatus): AgentGuideDecision {
  const isOwner = isSameId(deviceInfo.deviceOwnerId, session.userId)
  if (!isOwner) return noGuides
  return {
    needAiAgentGuide: DescriptiveAlert,
    needShapeDetectionGuide: extraRights.includes(RightsKey.shapeDetection),
  }
}

/** Returns the guides to show for a camera, based on its cached plan status. Undefined if nothing is cached. */
export function getCachedGuideDecision(device: DeviceRef): AgentGuideDecision | undefined {
  if (!supportToAiAgentSetting()) return noGuides
  const cachedStatus = getCachedStatus(device)
  return cachedStatus && getGuideDecision(cachedStatus)
}

interface GuideDecisionOptions {
  /** Whether another user shares the camera. Its owner sees the guides instead. */
  isShare?: boolean | undefined
  enterFrom?: string | undefined
  /** Returned if the request fails. */
  fallback?: AgentGuideDecision | undefined
}

/** Fetches which guides to show for a camera. */
export async function fetchGuideDecision(
  device: DeviceRef,
  {isShare = false, enterFrom = '', fallback = noGuides}: GuideDecisionOptions = {},
): Promise<AgentGuideDecision> {
  if (!device.deviceId || isShare || !supportToAiAgentSetting()) return noGuides
  try {
    return getGuideDecision(await fetchDeviceStatus(device, enterFrom))
  } catch (failure) {
    reportError(failure)
    return fallback
  }
}

/** Camera that has just got a plan and needs the agent's guide. */
interface GuidedCamera {
  camera: Partial<DeviceRef>
  /** How the camera got its plan. */
  pageType: 'free' | 'enable' | 'purchase'
  needShapeDetectionGuide: boolean
}

/** Returns the route of the agent's guide. Users whom the agent has sent here aren't shown the agent again. */
export function getGuideRoute(
  {camera, pageType, needShapeDetectionGuide}: GuidedCamera,
  launch: LaunchFields,
): RouteEntry {
  const wasSentByAgent = isAddDeviceAiAgentSettingGuide(launch)
  return {
    name: 'AIAgentSettingGuide',
    params: {...pickDeviceRef(camera), pageType, needAiAgentGuide: !wasSentByAgent, needShapeDetectionGuide},
  }
}

/**
 * Replaces the container's screens with the agent's guide. The camera's screen goes below it, unless `enterFrom` or the
 * agent's task says that the user is adding the camera.
 */
export function openAgentGuide(
  guided: GuidedCamera,
  container: Container,
  enterFrom = container.launch.enter_from,
): void {
  const {key: rnKey, launch} = container
  const guideRoute = getGuideRoute(guided, launch)
  if (isAddDeviceFreeTrialActivate({...launch, enter_from: enterFrom})) {
    resetTo(container, [guideRoute])
    return
  }
  // No screen reads this parameter yet.
  const isNeedShapeDetectionModal = guided.pageType === 'free' && guided.needShapeDetectionGuide
  const cameraRoute = getBaseRoute({device: guided.camera, rnKey, params: {isNeedShapeDetectionModal}})
  resetTo(container, [cameraRoute, guideRoute])
}
