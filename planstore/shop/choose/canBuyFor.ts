import {vipActive} from '../../core/records/planActive'
import type {Device} from '../../core/types'

/** Whether a plan can be bought for a camera. `disabled` marks cameras that the list has already ruled out. */
export const canBuyFor = ({disabled, isShare, strategyStatus, unlimitedFlowFlag, deviceSupport}: Device): boolean =>
  !disabled && !unlimitedFlowFlag && deviceSupport !== false && !(isShare && vipActive(strategyStatus))
