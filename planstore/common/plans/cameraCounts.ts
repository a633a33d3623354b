import type {StrategyInfo} from '../../core/records/types'

/** The places that a plan has, and those that are taken. A camera with several lenses may take more than the plan was sold for. */
export function cameraCounts({
  virtualCamera,
  bindDeviceNum = 0,
  allowDeviceNum = 0,
}: Partial<Pick<StrategyInfo, 'virtualCamera' | 'bindDeviceNum' | 'allowDeviceNum'>>): {
  bound: number
  allowed: number
} {
  return virtualCamera
    ? {bound: virtualCamera, allowed: Math.max(virtualCamera, allowDeviceNum)}
    : {bound: bindDeviceNum, allowed: allowDeviceNum}
}
