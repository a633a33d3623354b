import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {stringifyValue} from '@app/runtime/request/codec'
import {postNative} from './bridge'
import type {DeviceRef} from './types'

/** Host operations that no screen uses yet. Those for the App Store are in `payBridge`. */
export const unusedOperations = {
  // The app and its user
  getOAuthInfo: (params?: BridgeParams) => postNative('common/getOauthInfo', params),
  getNativeHost: (params?: BridgeParams) => postNative('common/host', params),
  applySignIn: (params?: BridgeParams) => postNative('common/pushLogin', params),
  bindPhone: (params?: BridgeParams) => postNative('common/openNativeBindPhonePage', params),
  openCloudSwitch: (params?: BridgeParams) => postNative('common/accountAndSafe', params),
  webchatFriends: (params?: BridgeParams) => postNative('common/wechatFriends', params),
  webchatMoments: (params?: BridgeParams) => postNative('common/wechatMoments', params),
  // Both slashes are part of the path.
  firebaseLog: (params?: BridgeParams) => postNative('//common/firebaseLog', params),

  // Containers and pages
  pushRNContainer: (params?: BridgeParams) => postNative('common/pushRNContainer', params),
  dismissLoading: (params?: BridgeParams) => postNative('common/dismissLoading', params),
  rnGestureBackEnable: (params?: BridgeParams) => postNative('common/rnGestureBackEnable', params),
  gotoAPPHome: (deviceId: string) => postNative('common/APPGoHome', {deviceId}),
  goShopIndex: (launch: object = {}) =>
    postNative('common/startModule', {
      moduleKey: 'shop-unpack',
      moduleName: 'shop',
      extendParam: encodeURIComponent(JSON.stringify(launch)),
    }),

  // Cameras, their recordings and plans
  openPlayLive: (devices: DeviceRef[] | string) => postNative('media/playLive', {channels: stringifyValue(devices)}),
  openCloudPlay: (params?: BridgeParams) => postNative('media/openCloudPlay', params),
  downloadRecords: (params?: BridgeParams) => postNative('media/startDownLoadWithCloudPlay', params),
  gotoVideoVC: (param: object) =>
    postNative('common/openNativeContainer', {url: '/message/alarmReportDetailList', param}),
  vasStrategyChange: (params?: BridgeParams) => postNative('common/vasStrategyChange', params),
  stripePay: (params?: BridgeParams) => postNative('common/pay', params),
}
