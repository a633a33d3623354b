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
  /** Whether the camera has a running plan. */
  hasPlan: boolean
  /** Whether one of the user's plans has room for the camera. */
  hasUnused: boolean
  /** Free plans and trials for the camera, as an unparsed server response. */
  free: unknown
  /** Whether an App Store subscription could cover the camera after an upgrade to more cameras. */
  channels: UpgradeCheck
  /** Upgrade offers for plans bought elsewhere, as an unparsed server response. Undefined if the request failed. */
  cameras: unknown
}

type Page<N extends RouteName> = {name: N; params: Partial<Routes[N]>}
export type FreeLanding =
  | Page<'vipStrategyUnUsed'>
  | Page<'vipStrategyActivateFreeRenewStrategy'>
  | Page<'vipStrategyUpgraderForChannel'>
  | Page<'vipStrategyUpgradePackageByDeviceNum'>
  | Page<'vipStrategyServiceDetail'>

/** Chooses the screen for a camera without a plan: the user's unused plans first, then free offers and upgrades. */
export function freeLanding({paysByApple, hasPlan, hasUnused, free, channels, cameras}: FreeChecks): FreeLanding {
  if (hasUnused) return {name: 'vipStrategyUnUsed', params: {}}
  const freeInfo = recordOf(free) ?? {}
  const toFree: FreeLanding = {name: 'vipStrategyActivateFreeRenewStrategy', params: {freeInfo}}
  // If the camera already has the plan, the free trial screen redirects by itself: to the result of a payment that the
  // user hasn't seen yet, or to the camera's screen.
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
