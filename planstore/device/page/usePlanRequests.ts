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

/** Sends the requests that depend on a camera's plans, as soon as its status is known from the cache or the server. */
export function usePlanRequests({device, settings, request}: PlanRequestsOptions) {
  const {isInFront} = useRoot()
  const {canSetUpAgents} = settings
  const sentRequestsKey = useRef('')
  return {
    /** Lets the next visit send all requests again. */
    startVisit() {
      sentRequestsKey.current = ''
    },
    /** Does nothing if this visit has already sent the same requests, as the cached status was still up to date. */
    sendPlanRequests(status: DeviceStrategyStatus) {
      const facts = getPlanFacts(status, settings)
      const {benefits, planId, mode, mayRecommendOffers} = facts
      const {DescriptiveAlert, shapeDetection} = benefits
      // The facts about the plans that decide on the requests, which are functions and can't be compared.
      const requestsKey = JSON.stringify([DescriptiveAlert, shapeDetection, planId, mode === 'buy', mayRecommendOffers])
      if (requestsKey === sentRequestsKey.current) return
      sentRequestsKey.current = requestsKey
      const requests = getPlanRequests(device, facts, {canSetUpAgents, isInFront})
      for (const {name, fetch} of requests) void request(name, fetch)
    },
  }
}
