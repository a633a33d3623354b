import type {AppStoreState} from '../../core/appStore/appStoreState'
import type {GoodsQuery} from '../../core/services/goods'
import {protectModuleConfig} from '../../core/settings/config'
import type {ChargeType, Device} from '../../core/types'
import {fetchGoods, type GoodsResponses} from '../shared/fetchGoods'
import {getGoodsCacheKey} from '../shared/getGoodsCacheKey'
import type {GoodsEntry} from './goodsEntry'

interface ShopOffersRequest {
  entry: GoodsEntry
  devices: Device[]
  chargeType: ChargeType
  appStore: AppStoreState
}

/** Fetches the offers for plans and for the add-on. */
export function fetchShopOffers({entry, devices, chargeType, appStore}: ShopOffersRequest): Promise<GoodsResponses> {
  const {isDirect, scenes, enterFrom} = entry
  const fields: GoodsQuery = {
    isNewAppleId: appStore.isNewAppleId,
    appleFlag: appStore.appleFlag === 1,
    supportApplePromotion: appStore.supportApplePromotion,
    v_strategy_is_human_activity: isDirect ? 1 : 0,
    sceneList: scenes.length ? scenes : undefined,
    promoteFlag: devices.length > 0,
    querySource: isDirect,
    needGoodsRightList: ['vipStrategy'],
  }
  if (isDirect) {
    fields.recommendProtocol = protectModuleConfig.recommendProtocol
    fields.enterFrom = enterFrom
  }
  if (isDirect && devices.length > 1) {
    // The list has an entry for each type of plan, not for each camera. The first camera stands for all of them.
    fields.strategyStatusList = [{chargeType, strategyStatus: devices[0]?.strategyStatus}]
  }
  return fetchGoods({
    chargeTypes: ['vipStrategy', 'aiInsightStrategy'],
    devices,
    fields,
    getCacheKey: type => getGoodsCacheKey(type, devices),
  })
}
