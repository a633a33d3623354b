import {type BridgeParams, createBridge, toContainerParams} from '@app/runtime/bridge/hostBridge'
import {isMainland} from '@app/runtime/edition/edition'
import {ErrorTagType} from '@app/runtime/errors/errorRecord'
import type {OAuthInfo} from '@app/runtime/request/types'
import {buildInfo} from './buildInfo'
import {showcaseBundleConfig} from './config'

const {moduleKey} = showcaseBundleConfig

/** Sends a call to the host, with all parameters URL-encoded. */
export const postNative = createBridge({
  style: 'component',
  sender: () => ({name: moduleKey, version: buildInfo.version}),
  createError({url, answer, failure}) {
    const callFields = {
      url,
      error_module_rn: moduleKey,
      rn_info: {version: buildInfo.version},
      tag_type: ErrorTagType.App,
    }
    if (answer === undefined) return {success: false, msg: 'Native调用失败', ...callFields, error: failure}
    return {success: false, msg: '数据解析失败', ...callFields, parseError: (failure as Error).message}
  },
})

export interface UserInfo {
  countryCode?: string
  areaCode?: string
  userLabel?: string
  userIcon?: string
  userName?: string
}

// The mainland edition has its own paths for some operations. The host knows all others in both editions, whether they
// start with `orvel://` or `mv://`.

/** Fetches the sign-in data, which the mainland edition keeps in the user's record. */
export const getOAuthInfo = () =>
  postNative<OAuthInfo>(isMainland() ? 'mv://common/getUserInfo' : 'orvel://common/getOauthInfo')
export const getUserInfo = () => postNative<UserInfo | undefined>('orvel://common/getUserInfo')
export const notifyLogout = () => postNative(isMainland() ? 'mv://common/loginout' : 'orvel://common/logout')
export const getNativeHost = () => postNative<{host?: string} | undefined>('mv://common/host')

export const startModule = (page: BridgeParams) => postNative('orvel://common/startModule', page)
export const dismissLoading = () =>
  postNative(isMainland() ? 'mv://common/dismissLoading' : 'orvel://common/dismissLoading')
export const exitApp = (containerKey?: string) =>
  postNative(isMainland() ? 'mv://common/exitRnContainer' : 'orvel://rn/exitApp', toContainerParams(containerKey))
export const gotoAppIndex = () => postNative('orvel://go/home', {index: '1'})
