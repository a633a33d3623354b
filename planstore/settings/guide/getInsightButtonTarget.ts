import type {NavigationTarget} from '../../core/navigation'
import type {InsightButton} from './decideInsightButton'

interface Edition {
  supportFree: boolean
  enabledSupportBuy: boolean
}

/**
 * Returns the screen that the button opens, or undefined if it just goes back. In an edition without free plans or
 * purchases, the button shows the current plans instead.
 */
export function getInsightButtonTarget(
  button: InsightButton,
  enter_from: string,
  {supportFree, enabledSupportBuy}: Edition,
): NavigationTarget | undefined {
  if (button.kind === 'default') return undefined
  if (button.kind === 'buyMultiDevice')
    return enabledSupportBuy
      ? {route: 'vipStrategyBuySelectDevice', params: {initLevel: 'Pro', fromMyServiceDetail: true}}
      : {route: 'vipStrategyMyServiceDetail'}
  const {multiViewNum, ...device} = button.camera
  if (button.kind === 'free' ? !supportFree : !enabledSupportBuy)
    return {route: 'vipStrategyServiceDetail', params: {...device, enter_from}, how: 'push'}
  if (button.kind === 'free')
    return {
      route: 'vipStrategyNoUpgradeFreePackage',
      params: {...device, initLevel: 'Pro', last_page: 'AiInsightIntroduce'},
    }
  if (button.kind === 'buyOneDevice')
    return {
      route: 'vipStrategyGoods',
      params: {...device, multiViewNum, initLevel: 'Pro', fromMyServiceDetail: true},
      how: 'push',
    }
  const {id, serviceTime, allowDeviceNum, grade} = button.plan
  return {
    route: 'vipStrategyUpgrade',
    params: {
      ...device,
      multiViewNum,
      level: grade,
      ...(serviceTime && {serviceTime}),
      channelNum: allowDeviceNum,
      ...(id && {strategyId: id}),
      initSelectLevel: 'Pro',
    },
    how: 'push',
  }
}
