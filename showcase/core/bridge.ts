import {createBridge, toContainerParams} from '@app/runtime/bridge/hostBridge'
import {answers, defineOperations, none} from '@app/runtime/bridge/operations'
import {isMainland} from '@app/runtime/edition/edition'
import {ErrorTagType} from '@app/runtime/errors/errorRecord'
import type {ApplicationInfo} from '@app/runtime/phone/applicationInfo'
import {getAlbumPermission} from '@app/runtime/phone/getAlbumPermission'
import type {OAuthInfo} from '@app/runtime/request/types'
import {buildInfo} from './buildInfo'
import {showcaseBundleConfig} from './config'

const {moduleKey} = showcaseBundleConfig

/** Sends a call to the host, with all parameters URL-encoded. */
export const postNative = createBridge({
  style: 'component',
  sender: () => ({name: moduleKey, version: buildInfo.version}),
  createError: ({url, answer, failure}) => ({
    success: false,
    msg: answer === undefined ? 'Native调用失败' : '数据解析失败',
    url,
    error_module_rn: moduleKey,
    rn_info: {version: buildInfo.version},
    tag_type: ErrorTagType.App,
    ...(answer === undefined ? {error: failure} : {parseError: (failure as Error).message}),
  }),
})

export interface UserInfo {
  countryCode?: string
  areaCode?: string
  userLabel?: string
  userIcon?: string
  userName?: string
}

export const {
  getOAuthInfo,
  getUserInfo,
  getNativeHost,
  notifyLogout,
  exitApp,
  dismissLoading,
  startModule,
  gotoAppIndex,
  getApplicationInfo,
  openUrl,
  notifyDeleteDevice,
  showTips,
  deviceShareNumChange,
  shareCodePage,
  shareCodeApplySuccess,
  shareFunctionChange,
  getSystemTime,
  noticeRN,
  getConstantUrl,
  goToMessageList,
  getPermission,
} = defineOperations(postNative, isMainland, {
  getOAuthInfo: {
    path: answers<OAuthInfo>('orvel://common/getOauthInfo'),
    mainland: 'mv://common/getUserInfo',
    params: none,
  },
  getUserInfo: answers<UserInfo | undefined>('orvel://common/getUserInfo'),
  getNativeHost: {path: answers<{host?: string} | undefined>('mv://common/host'), params: none},
  notifyLogout: {path: 'orvel://common/logout', mainland: 'mv://common/loginout', params: none},
  exitApp: {path: 'orvel://rn/exitApp', mainland: 'mv://common/exitRnContainer', params: toContainerParams},
  dismissLoading: {path: 'orvel://common/dismissLoading', mainland: 'mv://common/dismissLoading', params: none},
  startModule: 'orvel://common/startModule',
  gotoAppIndex: {path: 'orvel://go/home', params: () => ({index: '1'})},
  getApplicationInfo: answers<ApplicationInfo | undefined>('orvel://common/getApplicationInfo'),
  openUrl: {
    path: 'orvel://common/webview',
    mainland: 'mv://common/pushWebviewContainer',
    params: (url: string) => ({url}),
  },
  notifyDeleteDevice: {path: 'orvel://device/delete', mainland: 'mv://iot/delete'},
  showTips: {path: 'orvel://common/showTips', params: (tips: string) => ({tips})},
  deviceShareNumChange: 'orvel://device/shareStateChange',
  shareCodePage: 'orvel://device/shareCodePage',
  shareCodeApplySuccess: 'orvel://device/shareCodeApplySuccess',
  shareFunctionChange: 'orvel://device/shareFunctionChange',
  getSystemTime: 'orvel://common/date',
  noticeRN: 'orvel://rn/notice',
  getConstantUrl: 'orvel://common/getConstantUrl',
  goToMessageList: 'orvel://message/gotoMessageList',
  getPermission: {path: 'orvel://permission/request', params: () => ({permission: [getAlbumPermission()]})},
})
