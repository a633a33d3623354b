import {isCloudPlanActive} from '../../core/records/planActive'
import type {Device} from '../../core/types'

/** Whether a plan can be bought for a camera. `disabled` is set by `sortForBuying`. */
export const canBuyFor = ({disabled, isShare, strategyStatus, unlimitedFlowFlag, deviceSupport}: Device): boolean =>
  !disabled && !unlimitedFlowFlag && deviceSupport !== false && !(isShare && isCloudPlanActive(strategyStatus))
