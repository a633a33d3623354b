import type {BridgeParams, PostNative} from '@app/runtime/bridge/hostBridge'

/** Creates the host operations that both offer plug-ins could use, but neither does yet. */
export const createUnusedOperations = (postNative: PostNative) => ({
  getOAuthInfo: () => postNative('common/getOauthInfo'),
  getNativeHost: () => postNative('common/host'),
  applySignIn: () => postNative('common/pushLogin'),
  pushRNContainer: (params?: BridgeParams) => postNative('common/pushRNContainer', params),
  dismissLoading: (params?: BridgeParams) => postNative('common/dismissLoading', params),
  getAdsIsSupported: (params?: BridgeParams) => postNative('common/getAdsIsSupported', params),
  showFreeStrategyAlertView: (params?: BridgeParams) => postNative('common/showFreeStrategyAlertView', params),
  showFreeStrategyAlertViewForBanner: (params?: BridgeParams) =>
    postNative('common/showFreeStrategyAlertViewForBanner', params),
})
