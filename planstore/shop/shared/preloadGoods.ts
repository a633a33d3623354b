/*
 * Reads the App Store state, requests the offers of one charge type with it and caches the
 * response. No cameras are involved, so the entry gets the key that a user's lists for no or
 * several cameras share.
 */
import {dispatch} from '../../core/appModel'
import {fetchAppStoreState} from '../../core/appStore/appStore'
import {reportGoodsError} from '../../core/goods/reportGoodsError'
import type {GoodsResponse} from '../../core/goods/types'
import {getConsumerGoodsList} from '../../core/services/goods'
import {protectModuleConfig} from '../../core/settings/config'
import type {ChargeType} from '../../core/types'
import {getGoodsCacheKey} from './getGoodsCacheKey'

/** Fetches the offers before a goods screen opens, so that they show immediately. Resolves to null on failure. */
export async function preloadGoods(goodsType: ChargeType): Promise<GoodsResponse | null> {
  const {recommendProtocol} = protectModuleConfig
  try {
    // Must come before the request, which includes these flags. If it fails, no offers are
    // requested and the result is null.
    const {appleFlag, isNewAppleId, supportApplePromotion} = await fetchAppStoreState()
    const appStoreFields = {appleFlag: appleFlag === 1, isNewAppleId, supportApplePromotion}
    const response = await getConsumerGoodsList({goodsType, ...appStoreFields, recommendProtocol})
    // Without a response, an earlier cache entry stays as it is.
    if (response) dispatch.vasGoodsDataCache.keep({[getGoodsCacheKey(goodsType)]: response})
    return response
  } catch (failure) {
    reportGoodsError('Product list preload failed', 'preLoadGoodsList', failure, {params: {goodsType}})
    return null
  }
}
