import {cacheCameraCards} from '../../core/cameraCards'
import type {DeviceRef} from '../../core/types'
import type {ServiceData} from '../rules/buildServicePage'
import type {PlanFacts} from '../rules/getPlanFacts'
import {
  fetchAgents,
  fetchAlertCounts,
  fetchCheapestByGrade,
  fetchDailyImage,
  fetchPlanBenefits,
  fetchRecommendedOffers,
  fetchShapeDetection,
} from './serviceRequests'

export interface ServiceRequest {
  /** Identifies the request, so that only the latest response to it is used. */
  name: string
  fetch: () => Promise<Partial<ServiceData>>
}

interface HostState {
  canSetUpAgents: boolean
  /** Whether the screen's container is visible. */
  isInFront: boolean
}

/**
 * Returns the facts about a camera's plans that determine its requests. If they are the same after a change, so are the
 * requests.
 */
export const getRequestFacts = ({benefits, mode, planId, mayRecommendOffers, isShare}: PlanFacts) => ({
  hasDescriptiveAlerts: benefits.DescriptiveAlert,
  hasShapeDetection: benefits.shapeDetection,
  isBuying: mode === 'buy',
  planId,
  mayRecommendOffers,
  isShare,
})
export type RequestFacts = ReturnType<typeof getRequestFacts>

/** Returns the requests that depend on a camera's plans, in the order in which to send them. */
export function getPlanRequests(
  device: DeviceRef,
  {hasDescriptiveAlerts, hasShapeDetection, isBuying, planId, mayRecommendOffers, isShare}: RequestFacts,
  {canSetUpAgents, isInFront}: HostState,
): ServiceRequest[] {
  const requests: ServiceRequest[] = []
  const add = (name: string, fetch: ServiceRequest['fetch']) => requests.push({name, fetch})

  if (planId !== undefined) add('rights', () => fetchPlanBenefits(device, planId))
  if (canSetUpAgents && hasShapeDetection && !isShare)
    add('shapes', () => cacheCameraCards(device, fetchShapeDetection(device)))
  // If the screen is in the background, wait until it is visible, as the user may be setting up the agent right now.
  if (canSetUpAgents && hasDescriptiveAlerts && isInFront) add('agents', () => fetchAgents(device))
  if (isBuying) add('offers', () => fetchCheapestByGrade(device))
  if (mayRecommendOffers) add('recommended', () => cacheCameraCards(device, fetchRecommendedOffers(device)))
  add('counts', () => fetchAlertCounts(device, hasDescriptiveAlerts))
  add('picture', () => fetchDailyImage(device, hasDescriptiveAlerts))
  return requests
}
