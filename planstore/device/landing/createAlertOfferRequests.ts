import {parseFlag} from '@app/runtime/parse/fields'
import type {StrategyInfo} from '../../core/records/types'
import {fetchFreeInfo} from '../../core/services/device'
import {GetUpgradeGoodList} from '../../core/services/goods'
import {getRenewInfo} from '../../core/services/orders'
import {fetchPlanDetail, requestUpgradeButtonVisible} from '../../core/services/plans'
import {protectModuleConfig} from '../../core/settings/config'
import type {DeviceRef} from '../../core/types'
import {parseFreeOffers} from '../rules/freeOffers'
import type {AlertOfferRequests, RenewalAndUpgrades} from './decideAlertOfferLanding'

const {chargeType} = protectModuleConfig

/** Returns the requests whose responses `decideAlertOfferLanding` may need. */
export const createAlertOfferRequests = (device: DeviceRef, enterFrom: string): AlertOfferRequests => ({
  fetchFreeOffers: async () => parseFreeOffers(await fetchFreeInfo(device, enterFrom)),
  fetchRenewalAndUpgrades,
})

/** Fetches how a plan renews and which upgrades are available for it. */
async function fetchRenewalAndUpgrades(plan: StrategyInfo): Promise<RenewalAndUpgrades> {
  const {id = '', serviceTime, grade, allowDeviceNum: allowDeviceNumber} = plan
  const upgradeType = 'levelAndTime'
  const [upgradeGoods, planDetail, {payType = ''}, upgradeCheck] = await Promise.all([
    GetUpgradeGoodList({serviceTime, grade, allowDeviceNumber, upgradeType}),
    fetchPlanDetail(id),
    getRenewInfo({strategyId: id, chargeType}),
    requestUpgradeButtonVisible({id, upgradeType}),
  ])
  const {renewFlag, operateId} = planDetail.strategyInfo
  return {renewFlag, operateId, payType, canUpgrade: parseFlag(upgradeCheck.result), upgradeGoods}
}
