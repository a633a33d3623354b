import {type BridgeParams, createBridge, toContainerParams} from '@app/runtime/bridge/hostBridge'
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
  createError({url, answer, failure}) {
    const source = {
      url,
      error_module_rn: moduleKey,
      rn_info: {version: buildInfo.version},
      tag_type: ErrorTagType.App,
    }
    if (answer === undefined) return {success: false, msg: 'Native调用失败', ...source, error: failure}
    return {success: false, msg: '数据解析失败', ...source, parseError: (failure as Error).message}
  },
})

export interface UserInfo {
  countryCode?: string
  areaCode?: string
  userLabel?: string
  userIcon?: string
  userName?: string
}

// The user and the app

/** Fetches the sign-in data, which the mainland edition keeps in the user's record. */
export const getOAuthInfo = () =>
  postNative<OAuthInfo>(isMainland() ? 'mv://common/getUserInfo' : 'orvel://common/getOauthInfo')
export const getUserInfo = () => postNative<UserInfo | undefined>('orvel://common/getUserInfo')
export const notifyLogout = () => postNative(isMainland() ? 'mv://common/loginout' : 'orvel://common/logout')
export const getNativeHost = () => postNative<{host?: string} | undefined>('mv://common/host')
export const getApplicationInfo = (params?: BridgeParams) =>
  postNative<ApplicationInfo | undefined>('orvel://common/getApplicationInfo', params)
export const getConstantUrl = (params?: BridgeParams) => postNative('orvel://common/getConstantUrl', params)
export const getSystemTime = (params?: BridgeParams) => postNative('orvel://common/date', params)
export const getPermission = () => postNative('orvel://permission/request', {permission: [getAlbumPermission()]})

// Containers and pages

export const exitApp = (containerKey?: string) =>
  postNative(isMainland() ? 'mv://common/exitRnContainer' : 'orvel://rn/exitApp', toContainerParams(containerKey))
export const dismissLoading = () =>
  postNative(isMainland() ? 'mv://common/dismissLoading' : 'orvel://common/dismissLoading')
export const startModule = (page: BridgeParams) => postNative('orvel://common/startModule', page)
export const gotoAppIndex = () => postNative('orvel://go/home', {index: '1'})
export const openUrl = (url: string) =>
  postNative(isMainland() ? 'mv://common/pushWebviewContainer' : 'orvel://common/webview', {url})
export const goToMessageList = (params?: BridgeParams) => postNative('orvel://message/gotoMessageList', params)
export const showTips = (tips: string) => postNative('orvel://common/showTips', {tips})
export const noticeRN = (notice?: BridgeParams) => postNative('orvel://rn/notice', notice)

// Devices and sharing

export const notifyDeleteDevice = (params?: BridgeParams) =>
  postNative(isMainland() ? 'mv://iot/delete' : 'orvel://device/delete', params)
export const deviceShareNumChange = (params?: BridgeParams) => postNative('orvel://device/shareStateChange', params)
export const shareCodePage = (params?: BridgeParams) => postNative('orvel://device/shareCodePage', params)
export const shareCodeApplySuccess = (params?: BridgeParams) =>
  postNative('orvel://device/shareCodeApplySuccess', params)
export const shareFunctionChange = (params?: BridgeParams) => postNative('orvel://device/shareFunctionChange', params)
