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

/** Fetches how a plan renews and which upgrades are available for it. */
async function fetchRenewalAndUpgrades({
  id = '',
  serviceTime,
  grade,
  allowDeviceNum,
}: StrategyInfo): Promise<RenewalAndUpgrades> {
  const [upgradeGoods, detail, {payType = ''}, check] = await Promise.all([
    GetUpgradeGoodList({serviceTime, grade, allowDeviceNumber: allowDeviceNum, upgradeType: 'levelAndTime'}),
    fetchPlanDetail(id),
    getRenewInfo({strategyId: id, chargeType}),
    requestUpgradeButtonVisible({id, upgradeType: 'levelAndTime'}),
  ])
  const {renewFlag, operateId} = detail.strategyInfo
  return {renewFlag, operateId, payType, canUpgrade: parseFlag(check.result), upgradeGoods}
}

export const createAlertOfferRequests = (device: DeviceRef, enterFrom: string): AlertOfferRequests => ({
  fetchFreeOffers: async () => parseFreeOffers(await fetchFreeInfo(device, enterFrom)),
  fetchRenewalAndUpgrades,
})
