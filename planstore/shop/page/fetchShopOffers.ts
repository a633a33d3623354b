import type {AppStoreState} from '../../core/appStore/appStoreState'
import {parseGoodsList} from '../../core/goods/parseGoodsList'
import type {GoodsQuery} from '../../core/services/goods'
import {protectModuleConfig} from '../../core/settings/config'
import type {Device} from '../../core/types'
import {fetchGoods} from '../shared/fetchGoods'
import {getGoodsCacheKey} from '../shared/getGoodsCacheKey'
import {type GoodsEntry, parsePresetOffers} from './goodsEntry'

interface ShopOffersRequest {
  entry: GoodsEntry
  devices: Device[]
  appStore: AppStoreState
}

/** Fetches the offers for plans and for the add-on, unless the opener has passed offers to show instead. */
export async function fetchShopOffers({entry, devices, appStore}: ShopOffersRequest) {
  const presetList = parsePresetOffers(entry)
  if (presetList) return {list: presetList}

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
    fields.strategyStatusList = [{chargeType: 'vipStrategy', strategyStatus: devices[0]?.strategyStatus}]
  }
  const {vipStrategy, aiInsightStrategy} = await fetchGoods({
    chargeTypes: ['vipStrategy', 'aiInsightStrategy'],
    devices,
    fields,
    getCacheKey: type => getGoodsCacheKey(type, devices),
  })
  return {
    list: parseGoodsList(vipStrategy),
    addOnList: aiInsightStrategy && parseGoodsList(aiInsightStrategy),
    recommendData: vipStrategy?.recommendData,
  }
}
