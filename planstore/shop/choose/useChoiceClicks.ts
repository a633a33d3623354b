import {goodsTracking} from '../../core/track/goodsTracking'
import {useGoodsEngine} from '../engine/useGoodsEngine'
import type {PageInfo} from './about'

/** Returns `tell`, which reports the user's selections on a goods screen to analytics. */
export function useChoiceClicks({screenName, enter_from}: PageInfo) {
  const {chargeType, environment, entryDevice: deviceInfo} = useGoodsEngine()
  return {
    chargeType,
    tell: (elementID: string, serviceType: string = chargeType) =>
      goodsTracking.sendScreenClick({elementID, screenName, enter_from, serviceType, environment, deviceInfo}),
  }
}
