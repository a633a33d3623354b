import {goodsTracking} from '../../core/track/goodsTracking'
import {useGoodsContext} from '../shared/useGoodsContext'
import type {GoodsScreenInfo} from './goodsScreenInfo'

/** Reports the user's selections on a goods screen to analytics. */
export function useChoiceTracking({screenName, enter_from}: GoodsScreenInfo) {
  const {chargeType, environment, entryDevice: deviceInfo} = useGoodsContext()
  return {
    chargeType,
    trackClick: (elementID: string, serviceType: string = chargeType) =>
      goodsTracking.sendScreenClick({elementID, screenName, enter_from, serviceType, environment, deviceInfo}),
  }
}
