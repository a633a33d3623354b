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

/** Returns the requests that depend on a camera's plans, in the order in which to send them. */
export function getPlanRequests(
  device: DeviceRef,
  {benefits, isShare, mode, mayRecommendOffers, planId}: PlanFacts,
  {canSetUpAgents, isInFront}: HostState,
): ServiceRequest[] {
  const {DescriptiveAlert: hasDescriptiveAlerts, shapeDetection} = benefits
  const requests: ServiceRequest[] = []
  const add = (name: string, fetch: ServiceRequest['fetch']) => requests.push({name, fetch})

  if (planId !== undefined) add('rights', () => fetchPlanBenefits(device, planId))
  if (canSetUpAgents && shapeDetection && !isShare)
    add('shapes', () => cacheCameraCards(device, fetchShapeDetection(device)))
  // If the screen is in the background, wait until it is visible, as the user may be setting up the agent right now.
  if (canSetUpAgents && hasDescriptiveAlerts && isInFront) add('agents', () => fetchAgents(device))
  if (mode === 'buy') add('offers', () => fetchCheapestByGrade(device))
  if (mayRecommendOffers) add('recommended', () => cacheCameraCards(device, fetchRecommendedOffers(device)))
  add('counts', () => fetchAlertCounts(device, hasDescriptiveAlerts))
  add('picture', () => fetchDailyImage(device, hasDescriptiveAlerts))
  return requests
}
