import type {AgentGuideDecision} from '../../common/afterChange/agentGuide'
import {guideRoute} from '../../common/afterChange/agentGuide'
import type {RouteEntry} from '../../common/afterChange/payNavigation'
import type {DeviceRef} from '../../core/types'

interface Bound {
  /** The page follows a plan that was a present. */
  fromGiftStrategy: boolean
  /** The only camera that the plan has now. */
  single?: (DeviceRef & {devPaasFlag?: boolean}) | undefined
  /** The user came from a camera. */
  fromDevice: boolean
  /** What can be set up for the single camera. */
  guide: AgentGuideDecision
  /** The agent itself led here. */
  byAgent: boolean
}

type Next = {how: 'close'} | {how: 'pastOffers' | 'guide'; route: RouteEntry}

/** Where binding cameras leads. */
export function afterBind({fromGiftStrategy, single, fromDevice, guide, byAgent}: Bound): Next {
  if (fromGiftStrategy) return {how: 'close'}
  if (single && guide.needAiAgentGuide) {
    const {route: name, params} = guideRoute(single, 'enable', {...guide, needAiAgentGuide: !byAgent})
    return {how: 'guide', route: {name, params}}
  }
  if (single && fromDevice) return {how: 'pastOffers', route: {name: 'vipStrategyServiceDetail', params: {...single}}}
  return {how: 'pastOffers', route: {name: 'vipStrategyIndex', params: {tablabelIndex: 'using'}}}
}
