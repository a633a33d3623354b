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
  if (button.kind === 'buyMultiDevice') {
    if (!enabledSupportBuy) return {route: 'vipStrategyMyServiceDetail'}
    return {route: 'vipStrategyBuySelectDevice', params: {initLevel: 'Pro', fromMyServiceDetail: true}}
  }

  const {multiViewNum, ...device} = button.camera
  const isAvailable = button.kind === 'free' ? supportFree : enabledSupportBuy
  if (!isAvailable) return {route: 'vipStrategyServiceDetail', params: {...device, enter_from}, how: 'push'}
  switch (button.kind) {
    case 'free':
      return {
        route: 'vipStrategyNoUpgradeFreePackage',
        params: {...device, initLevel: 'Pro', last_page: 'AiInsightIntroduce'},
      }
    case 'buyOneDevice':
      return {
        route: 'vipStrategyGoods',
        params: {...device, multiViewNum, initLevel: 'Pro', fromMyServiceDetail: true},
        how: 'push',
      }
    case 'upgrade': {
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
  }
}
