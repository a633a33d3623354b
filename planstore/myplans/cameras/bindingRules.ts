import {groupLenses} from '../../core/devices'
import type {BoundPlan} from '../../core/services/plans'
import type {Device} from '../../core/types'

const namesOf = (cameras: readonly Device[]) =>
  cameras
    .map(({key}) => key)
    .sort()
    .join()

/** Whether the selection differs from the plan's current cameras. */
export const isChanged = ({bindedDevices}: BoundPlan, chosen: readonly Device[]): boolean =>
  namesOf(groupLenses(bindedDevices, 'inPlace')) !== namesOf(chosen)

/**
 * Whether a newly selected camera would leave another plan for several cameras. Always false if this plan neither
 * renews nor covers several cameras.
 */
export const takesFromPlan = (plan: BoundPlan, chosen: readonly Device[]): boolean =>
  (plan.renewFlag || plan.allowDeviceNum > 1) &&
  chosen.some(
    ({key = '', strategyFlag, allowDeviceNumber}) =>
      !plan.oldBindDevices.includes(key) && Boolean(strategyFlag) && Number(allowDeviceNumber) > 1,
  )
