import {vipActive} from '../../core/records/planActive'
import type {Device} from '../../core/types'

/** Whether a plan can be bought for a camera; the list itself marks some that can't have one. */
export const canBuyFor = ({disabled, isShare, strategyStatus, unlimitedFlowFlag, deviceSupport}: Device): boolean =>
  !disabled && !unlimitedFlowFlag && deviceSupport !== false && !(isShare && vipActive(strategyStatus))
