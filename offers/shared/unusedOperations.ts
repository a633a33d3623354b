import {none} from '@app/runtime/bridge/operations'

/** Host operations that both offer plug-ins could use, but neither does yet. */
export const sharedOperations = {
  getOAuthInfo: {path: 'common/getOauthInfo', params: none},
  getNativeHost: {path: 'common/host', params: none},
  applySignIn: {path: 'common/pushLogin', params: none},
  pushRNContainer: 'common/pushRNContainer',
  dismissLoading: 'common/dismissLoading',
  getAdsIsSupported: 'common/getAdsIsSupported',
  showFreeStrategyAlertView: 'common/showFreeStrategyAlertView',
  showFreeStrategyAlertViewForBanner: 'common/showFreeStrategyAlertViewForBanner',
} as const
