import {groupLenses} from '../../core/devices'
import type {BoundPlan} from '../../core/services/plans'
import type {Device} from '../../core/types'

const namesOf = (cameras: readonly Device[]) =>
  cameras
    .map(({key}) => key)
    .sort()
    .join()

/** Whether a choice changes anything. */
export const isChanged = ({bindedDevices}: BoundPlan, chosen: readonly Device[]): boolean =>
  namesOf(groupLenses(bindedDevices, 'inPlace')) !== namesOf(chosen)

/** A camera would leave a plan that others share, for one that renews or has room for several. */
export const takesFromPlan = (plan: BoundPlan, chosen: readonly Device[]): boolean =>
  (plan.renewFlag || plan.allowDeviceNum > 1) &&
  chosen.some(
    ({key = '', strategyFlag, allowDeviceNumber}) =>
      !plan.oldBindDevices.includes(key) && Boolean(strategyFlag) && Number(allowDeviceNumber) > 1,
  )
