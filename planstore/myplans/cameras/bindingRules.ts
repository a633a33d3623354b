import {groupLenses} from '../../core/devices'
import type {BoundPlan} from '../../core/services/plans'
import type {Device} from '../../core/types'

const joinKeys = (cameras: readonly Device[]) =>
  cameras
    .map(({key}) => key)
    .sort()
    .join()

/** Whether the selection differs from the plan's current cameras. */
export const isSelectionChanged = ({bindedDevices}: BoundPlan, chosen: readonly Device[]): boolean =>
  joinKeys(groupLenses(bindedDevices, 'atFirstLens')) !== joinKeys(chosen)

/**
 * Whether to ask before moving a newly selected camera from another plan. Doesn't ask if that plan covers only one
 * camera, or if this plan covers only one and doesn't renew.
 */
export function shouldConfirmReplacing(plan: BoundPlan, chosen: readonly Device[]): boolean {
  const coversSeveralCameras = plan.allowDeviceNum > 1
  if (!coversSeveralCameras && !plan.renewFlag) return false
  const newCameras = chosen.filter(({key = ''}) => !plan.oldBindDevices.includes(key))
  return newCameras.some(hasPlanForSeveralCameras)
}

const hasPlanForSeveralCameras = ({strategyFlag, allowDeviceNumber}: Device): boolean =>
  Boolean(strategyFlag) && Number(allowDeviceNumber) > 1
