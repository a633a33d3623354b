import {bindingOrder, groupLenses} from '../../core/devices'
import type {BoundPlan} from '../../core/services/plans'
import type {Device} from '../../core/types'

/** A page of cameras as the list shows them: the plan's own stand first, and only once. */
export function bindableCameras(
  plan: BoundPlan,
  candidates: readonly Device[],
  {isFirst, isVipCard}: {isFirst: boolean; isVipCard: boolean},
): Device[] {
  const others = candidates.filter(({key = ''}) => !plan.oldBindDevices.includes(key))
  const cameras = groupLenses([...(isFirst ? plan.bindedDevices : []), ...others], 'inPlace')
  return bindingOrder(cameras, plan.allowDeviceNum, isVipCard)
}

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
