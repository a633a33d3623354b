import {useBuyCheck} from '../../common/buying/useBuyCheck'
import {useGo} from '../../core/go'
import type {Routes} from '../../core/routes'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'
import type {Id} from '../../core/types'

/**
 * Returns the handler that leads on from the introduction of the higher grades. `askApple` is called if only the App
 * Store can change the plan.
 */
export function useIntroducedOffer(params: Routes['DescriptiveIntroduceAndBuy'], askApple: () => void): () => void {
  const go = useGo()
  const {deviceId, channelId, productId, introduceType, showGoodsList, deductStrategyInfo} = params
  const device = {...(deviceId && {deviceId}), channelId, productId}
  const check = useBuyCheck(deviceId ? {deviceId, channelId, productId} : undefined)
  return () => {
    if (introduceType === 'iosRenew') askApple()
    else if (introduceType !== 'buy' && introduceType !== 'upgrade') return
    else if (!enabledSupportBuy) go({route: 'vipStrategyServiceDetail', params: device})
    else if (introduceType === 'buy')
      check({}, () => go({route: 'vipStrategyGoods', params: {...device, showGoodsList, isDirectlyToGoods: false}}))
    else {
      const {id: strategyId, ...plan} = {...deductStrategyInfo} as {id?: Id}
      go({route: 'vipStrategyUpgrade', params: {...device, ...plan, strategyId, showGoodsList}})
    }
  }
}
