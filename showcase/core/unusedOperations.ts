import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {isMainland} from '@app/runtime/edition/edition'
import type {ApplicationInfo} from '@app/runtime/phone/applicationInfo'
import {getAlbumPermission} from '@app/runtime/phone/getAlbumPermission'
import {postNative} from './bridge'

/** Host operations that no screen uses yet. */
export const unusedOperations = {
  // The app and its pages
  getApplicationInfo: (params?: BridgeParams) =>
    postNative<ApplicationInfo | undefined>('orvel://common/getApplicationInfo', params),
  getConstantUrl: (params?: BridgeParams) => postNative('orvel://common/getConstantUrl', params),
  getSystemTime: (params?: BridgeParams) => postNative('orvel://common/date', params),
  getPermission: () => postNative('orvel://permission/request', {permission: [getAlbumPermission()]}),
  openUrl: (url: string) =>
    postNative(isMainland() ? 'mv://common/pushWebviewContainer' : 'orvel://common/webview', {url}),
  goToMessageList: (params?: BridgeParams) => postNative('orvel://message/gotoMessageList', params),
  showTips: (tips: string) => postNative('orvel://common/showTips', {tips}),
  noticeRN: (notice?: BridgeParams) => postNative('orvel://rn/notice', notice),

  // Devices and sharing
  notifyDeleteDevice: (params?: BridgeParams) =>
    postNative(isMainland() ? 'mv://iot/delete' : 'orvel://device/delete', params),
  deviceShareNumChange: (params?: BridgeParams) => postNative('orvel://device/shareStateChange', params),
  shareCodePage: (params?: BridgeParams) => postNative('orvel://device/shareCodePage', params),
  shareCodeApplySuccess: (params?: BridgeParams) => postNative('orvel://device/shareCodeApplySuccess', params),
  shareFunctionChange: (params?: BridgeParams) => postNative('orvel://device/shareFunctionChange', params),
}
