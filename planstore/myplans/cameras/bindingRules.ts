import type {BoundPlan} from '../../core/services/plans'
import type {Device} from '../../core/types'

/** What a choice changes. */
export const isChanged = ({oldBindDevices}: BoundPlan, chosen: readonly Device[]): boolean =>
  [...oldBindDevices].sort().join() !==
  chosen
    .map(({key}) => key)
    .sort()
    .join()

/** A camera would leave a plan that others share, for one that renews or has room for several. */
export const takesFromPlan = (plan: BoundPlan, chosen: readonly Device[]): boolean =>
  (plan.renewFlag || plan.allowDeviceNum > 1) &&
  chosen.some(
    ({key = '', strategyFlag, allowDeviceNumber}) =>
      !plan.oldBindDevices.includes(key) && Boolean(strategyFlag) && Number(allowDeviceNumber) > 1,
  )
