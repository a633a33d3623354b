import {useRoot} from '@app/runtime/plugin/useRoot'
import {useRef} from 'react'
import type {DeviceStrategyStatus} from '../../core/records/types'
import type {DeviceRef} from '../../core/types'
import type {ServicePageSettings} from '../rules/buildServicePage'
import {getPlanFacts} from '../rules/getPlanFacts'
import {getPlanRequests, type ServiceRequest} from './getPlanRequests'

interface PlanRequestsOptions {
  device: DeviceRef
  settings: ServicePageSettings
  /** Sends a request and shows its response. */
  request(name: string, fetch: ServiceRequest['fetch']): Promise<void>
}

/**
 * Sends the requests that depend on a camera's plans. Each visit calls `sendPlanRequests` with the status that is already
 * known, if any, and then with the server's response. The second call sends nothing if the requests would be the same.
 */
export function usePlanRequests({device, settings, request}: PlanRequestsOptions) {
  const {isInFront} = useRoot()
  const {canSetUpAgents} = settings
  const sentRequestsKey = useRef('')
  return {
    /** Lets the next visit send all requests again. */
    startVisit() {
      sentRequestsKey.current = ''
    },
    sendPlanRequests(status: DeviceStrategyStatus) {
      const facts = getPlanFacts(status, settings)
      const {benefits, planId, mode, mayRecommendOffers} = facts
      const {DescriptiveAlert, shapeDetection} = benefits
      // `getPlanRequests` returns functions, which can't be compared, so compare the facts that it depends on.
      const requestsKey = JSON.stringify([DescriptiveAlert, shapeDetection, planId, mode === 'buy', mayRecommendOffers])
      if (requestsKey === sentRequestsKey.current) return
      sentRequestsKey.current = requestsKey
      const requests = getPlanRequests(device, facts, {canSetUpAgents, isInFront})
      for (const {name, fetch} of requests) void request(name, fetch)
    },
  }
}
