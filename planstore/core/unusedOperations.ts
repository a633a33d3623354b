import {defineOperations} from '@app/runtime/bridge/operations'
import {isMainland} from '@app/runtime/edition/edition'
import {stringifyValue} from '@app/runtime/request/codec'
import {postNative} from './bridge'
import type {DeviceRef} from './types'

/** Host operations that no screen uses yet. Those for the App Store are in `payBridge`. */
export const unusedOperations = defineOperations(postNative, isMainland, {
  // The app and its user
  getOAuthInfo: 'common/getOauthInfo',
  getNativeHost: 'common/host',
  applySignIn: 'common/pushLogin',
  bindPhone: 'common/openNativeBindPhonePage',
  openCloudSwitch: 'common/accountAndSafe',
  webchatFriends: 'common/wechatFriends',
  webchatMoments: 'common/wechatMoments',
  // Both slashes are part of the path.
  firebaseLog: '//common/firebaseLog',

  // Containers and pages
  pushRNContainer: 'common/pushRNContainer',
  dismissLoading: 'common/dismissLoading',
  rnGestureBackEnable: 'common/rnGestureBackEnable',
  gotoAPPHome: {path: 'common/APPGoHome', params: (deviceId: string) => ({deviceId})},
  goShopIndex: {
    path: 'common/startModule',
    params: (launch: object = {}) => ({
      moduleKey: 'shop-unpack',
      moduleName: 'shop',
      extendParam: encodeURIComponent(JSON.stringify(launch)),
    }),
  },

  // Cameras, their recordings and plans
  openPlayLive: {
    path: 'media/playLive',
    params: (devices: DeviceRef[] | string) => ({channels: stringifyValue(devices)}),
  },
  openCloudPlay: 'media/openCloudPlay',
  downloadRecords: 'media/startDownLoadWithCloudPlay',
  gotoVideoVC: {
    path: 'common/openNativeContainer',
    params: (param: object) => ({url: '/message/alarmReportDetailList', param}),
  },
  vasStrategyChange: 'common/vasStrategyChange',
  stripePay: 'common/pay',
})
