import {goodsTracking} from '../../core/track/goodsTracking'
import {useGoodsEngine} from '../engine/useGoodsEngine'
import type {PageInfo} from './about'

/** Writes down what the user chooses on a goods page. */
export function useChoiceClicks({screenName, enter_from}: PageInfo) {
  const {chargeType, environment, entryDevice: deviceInfo} = useGoodsEngine()
  return {
    chargeType,
    tell: (elementID: string, serviceType: string = chargeType) =>
      goodsTracking.sendScreenClick({elementID, screenName, enter_from, serviceType, environment, deviceInfo}),
  }
}
