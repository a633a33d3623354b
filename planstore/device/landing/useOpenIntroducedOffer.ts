import {useBuyCheck} from '../../common/buying/useBuyCheck'
import {useNavigate} from '../../core/navigation'
import type {Routes} from '../../core/routes'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'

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
  const camera = deviceId ? {deviceId, channelId, productId} : undefined
  // If the introduction was opened without a camera, the next screen gets no `deviceId` instead of an empty one.
  const deviceParams = camera ?? {channelId, productId}
  const checkBeforePurchase = useBuyCheck(camera)

  function openShop() {
    const shopParams = {...deviceParams, showGoodsList, isDirectlyToGoods: false}
    checkBeforePurchase({}, () => go({route: 'vipStrategyGoods', params: shopParams}))
  }
  function openUpgrade() {
    const {id: strategyId, ...plan} = deductStrategyInfo ?? {}
    go({route: 'vipStrategyUpgrade', params: {...deviceParams, ...plan, strategyId, showGoodsList}})
  }
  return () => {
    const leadsToPurchase = introduceType === 'buy' || introduceType === 'upgrade'
    if (introduceType === 'iosRenew') showRenewalDialog()
    else if (leadsToPurchase && !enabledSupportBuy) go({route: 'vipStrategyServiceDetail', params: deviceParams})
    else if (introduceType === 'buy') openShop()
    else if (introduceType === 'upgrade') openUpgrade()
  }
}
