import type {AgentGuideDecision} from '../../common/planChange/agentGuide'
import {getGuideTarget} from '../../common/planChange/agentGuide'
import type {RouteEntry} from '../../common/planChange/payNavigation'
import type {DeviceRef} from '../../core/types'

interface BindResult {
  /** Whether the plan was a gift, in which case the container closes. */
  fromGiftStrategy: boolean
  /** The plan's camera, if it has exactly one. */
  single?: (DeviceRef & {devPaasFlag?: boolean}) | undefined
  /** Whether the user came from a camera's screen. */
  fromDevice: boolean
  /** Setup guides to show for the single camera. */
  guide: AgentGuideDecision
  /** Whether the AI agent led the user here. */
  isFromAgent: boolean
}

type NextNavigation = {how: 'close'} | {how: 'pastOffers' | 'guide'; route: RouteEntry}

/** Decides where to navigate after cameras have been bound to a plan. */
export function getNavigationAfterBind({
  fromGiftStrategy,
  single,
  fromDevice,
  guide,
  isFromAgent,
}: BindResult): NextNavigation {
  if (fromGiftStrategy) return {how: 'close'}
  if (single && guide.needAiAgentGuide) {
    const {route: name, params} = getGuideTarget(single, 'enable', {...guide, needAiAgentGuide: !isFromAgent})
    return {how: 'guide', route: {name, params}}
  }
  if (single && fromDevice) return {how: 'pastOffers', route: {name: 'vipStrategyServiceDetail', params: {...single}}}
  return {how: 'pastOffers', route: {name: 'vipStrategyIndex', params: {tablabelIndex: 'using'}}}
}
