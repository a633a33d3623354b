import {useBuyCheck} from '../../common/buying/useBuyCheck'
import {useNavigate} from '../../core/navigation'
import type {Routes} from '../../core/routes'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'
import type {Id} from '../../core/types'

/**
 * Returns the handler for the button of the introduction. Calls `showRenewalDialog` if the plan can only be
 * changed in the App Store.
 */
export function useOpenIntroducedOffer(
  params: Routes['DescriptiveIntroduceAndBuy'],
  showRenewalDialog: () => void,
): () => void {
  const go = useNavigate()
  const {deviceId, channelId, productId, introduceType, showGoodsList, deductStrategyInfo} = params
  const device = {...(deviceId && {deviceId}), channelId, productId}
  const check = useBuyCheck(deviceId ? {deviceId, channelId, productId} : undefined)
  return () => {
    if (introduceType === 'iosRenew') showRenewalDialog()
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
