import {Refusal} from '../Refusal'
import type {Fields, Methods} from '../types'
import {promotion} from './data/free'
import {lensOf} from './find'
import {olderGoodsRecord} from './goodsRecord'
import {DAY, type Shop} from './types'

/** Creates the methods for free plans and for promotions. */
export function freeMethods(shop: Shop): Methods {
  /** Adds the camera's free plan, which can only be claimed once. */
  function claim(data: Fields) {
    const lens = lensOf(shop, data)
    const {free} = lens.notes
    if (!free) throw new Refusal(13503, `${lens.name} has no free plan left`)
    lens.notes.free = undefined
    const {grade, days} = free
    const id = shop.newPlanId()
    shop.plans.unshift({
      id,
      chargeType: 'vipStrategy',
      grade,
      serviceTime: (days * DAY) / 1000,
      cameras: 1,
      renews: false,
      isFree: true,
      lenses: [lens.key],
      endsAt: Date.now() + days * DAY,
    })
    return {id}
  }

  return {
    'vas.protect.ObtainFreeStrategy': claim,
    'vas.activity.GetPromoteGoods': () => ({goodItems: shop.switches.promotion ? [olderGoodsRecord(promotion)] : []}),
  }
}
