import type {AgentGuideDecision} from '../../common/afterChange/agentGuide'
import {guideRoute} from '../../common/afterChange/agentGuide'
import type {RouteEntry} from '../../common/afterChange/payNavigation'
import type {DeviceRef} from '../../core/types'

interface Bound {
  /** Whether the plan was a gift. */
  fromGiftStrategy: boolean
  /** The plan's camera, if it has exactly one. */
  single?: (DeviceRef & {devPaasFlag?: boolean}) | undefined
  /** Whether the user came from a camera's screen. */
  fromDevice: boolean
  /** Setup guides available for the single camera. */
  guide: AgentGuideDecision
  /** Whether the AI agent led the user here. */
  byAgent: boolean
}

type Next = {how: 'close'} | {how: 'pastOffers' | 'guide'; route: RouteEntry}

/** Decides where to navigate after cameras have been bound to a plan. */
export function afterBind({fromGiftStrategy, single, fromDevice, guide, byAgent}: Bound): Next {
  if (fromGiftStrategy) return {how: 'close'}
  if (single && guide.needAiAgentGuide) {
    const {route: name, params} = guideRoute(single, 'enable', {...guide, needAiAgentGuide: !byAgent})
    return {how: 'guide', route: {name, params}}
  }
  if (single && fromDevice) return {how: 'pastOffers', route: {name: 'vipStrategyServiceDetail', params: {...single}}}
  return {how: 'pastOffers', route: {name: 'vipStrategyIndex', params: {tablabelIndex: 'using'}}}
}
