import {flag} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import type {UpgradeCheck} from '../../common/landing/checkUpgradeForIOS'
import {freeComesFirst} from '../../common/landing/deviceLanding'
import {records} from '../../core/records/fields'
import {readPlan} from '../../core/records/readPlan'
import type {RouteName, Routes} from '../../core/routes'
import {readFreeInfo} from '../trial/trialPage'

export interface FreeChecks {
  paysByApple: boolean
  /** The camera has a plan that runs. */
  hasPlan: boolean
  /** A plan of the user's has room for the camera. */
  hasUnused: boolean
  /** What the camera can have for free, as sent. */
  free: unknown
  /** A plan of the App Store's could take the camera, were it for more. */
  channels: UpgradeCheck
  /** The same for any other plan, as sent; nothing when that could not be asked. */
  cameras: unknown
}

type Page<N extends RouteName> = {name: N; params: Partial<Routes[N]>}
export type FreeLanding =
  | Page<'vipStrategyUnUsed'>
  | Page<'vipStrategyActivateFreeRenewStrategy'>
  | Page<'vipStrategyUpgraderForChannel'>
  | Page<'vipStrategyUpgradePackageByDeviceNum'>
  | Page<'vipStrategyServiceDetail'>

/** The page for a camera that has no plan yet: what the user has already comes first, then what is free. */
export function freeLanding({paysByApple, hasPlan, hasUnused, free, channels, cameras}: FreeChecks): FreeLanding {
  if (hasUnused) return {name: 'vipStrategyUnUsed', params: {}}
  const freeInfo = recordOf(free) ?? {}
  const toFree: FreeLanding = {name: 'vipStrategyActivateFreeRenewStrategy', params: {freeInfo}}
  // Whoever has that plan already is led on from there: to the result of a payment that they were not told of, or to the camera.
  if (hasPlan && !flag(freeInfo.canFree)) return toFree
  if (paysByApple) {
    if (channels.needUpgrade && !freeComesFirst(freeInfo))
      return {name: 'vipStrategyUpgraderForChannel', params: {...channels.upgradeInfo, fromFree: true}}
  } else if (readFreeInfo(free).trials.length) {
    const proposal = recordOf(cameras)
    if (records(proposal?.upgradeGoods).length)
      return {
        name: 'vipStrategyUpgradePackageByDeviceNum',
        params: {strategyId: readPlan(proposal?.originalStrategy).id, upgradeInfo: proposal},
      }
  }
  return toFree
}
