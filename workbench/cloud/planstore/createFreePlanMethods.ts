import {ApiError} from '../ApiError'
import type {Fields, Methods} from '../types'
import {promotion} from './data/trials'
import {getLens} from './lookup'
import {toLegacyGoodsRecord} from './toGoodsRecord'
import {DAY_MS, type Shop} from './types'

/** Creates the methods for free plans and for a promotion. */
export function createFreePlanMethods(shop: Shop): Methods {
  /** Adds the camera's free plan, which can only be claimed once. */
  function claim(data: Fields) {
    const lens = getLens(shop, data)
    const {free} = lens.sampleData
    if (!free) throw new ApiError(13503, `no free plan available for ${lens.name}`)
    lens.sampleData.free = undefined
    const {grade, days} = free
    const id = shop.newPlanId()
    shop.plans.unshift({
      id,
      chargeType: 'vipStrategy',
      grade,
      serviceTime: (days * DAY_MS) / 1000,
      cameras: 1,
      renews: false,
      isFree: true,
      lenses: [lens.key],
      endsAt: Date.now() + days * DAY_MS,
    })
    return {id}
  }

  return {
    'vas.protect.ObtainFreeStrategy': claim,
    'vas.activity.GetPromoteGoods': () => ({
      goodItems: shop.settings.promotion ? [toLegacyGoodsRecord(promotion)] : [],
    }),
  }
}
