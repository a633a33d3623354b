import {isCloudPlanActive} from '../../core/records/planActive'
import type {Device} from '../../core/types'

/** Whether a plan can be bought for a camera. `disabled` is set by `sortForBuying`. */
export function canBuyFor({disabled, isShare, strategyStatus, unlimitedFlowFlag, deviceSupport}: Device): boolean {
  const hasPlanOfOwner = isShare && isCloudPlanActive(strategyStatus)
  return !disabled && !unlimitedFlowFlag && deviceSupport !== false && !hasPlanOfOwner
}
