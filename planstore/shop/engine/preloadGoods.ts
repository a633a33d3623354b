import {dispatch} from '../../core/appModel'
import {askAppStore} from '../../core/appStore/appStore'
import {noteGoodsError} from '../../core/goods/noteGoodsError'
import type {GoodsAnswer} from '../../core/goods/types'
import {getConsumerGoodsList} from '../../core/services/goods'
import {protectModuleConfig} from '../../core/settings/config'
import type {ChargeType} from '../../core/types'
import {goodsCacheKey} from './goodsCacheKey'

/** Fetches the offers before a goods screen opens, so that they show immediately. Resolves to null on failure. */
export async function preloadGoods(goodsType: ChargeType): Promise<GoodsAnswer | null> {
  const {recommendProtocol} = protectModuleConfig
  try {
    const {appleFlag, isNewAppleId, supportApplePromotion} = await askAppStore()
    const account = {appleFlag: appleFlag === 1, isNewAppleId, supportApplePromotion}
    const answer = await getConsumerGoodsList({goodsType, ...account, recommendProtocol})
    if (answer) dispatch.vasGoodsDataCache.keep({[goodsCacheKey(goodsType)]: answer})
    return answer
  } catch (failure) {
    noteGoodsError('Product list preload failed', 'preLoadGoodsList', failure, {params: {goodsType}})
    return null
  }
}
