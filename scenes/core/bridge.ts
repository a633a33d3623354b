import {type BridgeParams, createBridge, toContainerParams} from '@app/runtime/bridge/hostBridge'
import {isMainland} from '@app/runtime/edition/edition'
import type {ApplicationInfo} from '@app/runtime/phone/applicationInfo'
import type {OAuthInfo} from '@app/runtime/request/types'
import {sceneModuleConfig} from './config'

const {moduleKey, bundleVersion} = sceneModuleConfig

/**
 * Sends a call to the host. Encodes all values, unless `_un_decode_param` is set because the caller has already encoded
 * them.
 */
export const postNative = createBridge({
  style: 'component',
  sender: () => ({name: moduleKey, version: bundleVersion}),
})

// The user and the app

export const getOAuthInfo = () => postNative<OAuthInfo>('common/getOauthInfo')
export const getUserInfo = () => postNative<{userId?: string} | undefined>('common/getUserInfo')
export const getUserCanary = () => postNative<{newCanary?: unknown} | undefined>('common/getUserCanary')
export const notifyLogout = () => postNative(isMainland() ? 'mv://common/loginout' : 'common/logout')
export const getApplicationInfo = (params?: BridgeParams) =>
  postNative<ApplicationInfo>('common/getApplicationInfo', params)

// Homes

interface CurrentFamily {
  familyId?: string
  role?: string
  name?: string
  familyName?: string
}

export const getCurrentFamilyInfo = () => postNative<CurrentFamily | undefined>('deviceHome/getCurrentFamilyInfo')
export const updateSelectedFamily = (params: BridgeParams) => postNative('deviceHome/updateSelectedFamily', params)

// Containers and pages

export const exitApp = (containerKey?: string) =>
  postNative(isMainland() ? 'mv://common/exitRnContainer' : 'rn/exitApp', toContainerParams(containerKey))
export const dismissLoading = () => postNative('common/dismissLoading')
export const startModule = (page: BridgeParams) => postNative('common/startModule', page)
export const openUrl = (url: string) =>
  postNative(isMainland() ? 'mv://common/pushWebviewContainer' : 'common/webview', {url})
export const gotoShop = () => postNative('go/home', {index: 2})
export const gotoSingleRecordPage = (record: BridgeParams) => postNative('media/gotoSingleRecordPage', record)
export const mediaLinkageVideo = (params: BridgeParams) =>
  postNative<{result?: string} | undefined>('media/linkageVideo', params)
export const showAlertView = (params?: BridgeParams) => postNative('common/showAlertView', params)
export const showGuideDialogView = (params: BridgeParams) =>
  postNative<{showSuccess?: string; closeType?: string} | undefined>('common/showGuideDialogView', params)
export const noticeRN = (notice: BridgeParams) => postNative('rn/notice', notice)

// Scenes and home modes

export const refreshHomeSceneList = () => postNative('intelligent/refreshHomeSceneList')
export const sceneExecuted = (params: BridgeParams) => postNative('intelligent/SceneExecute', params)
export const notifyWidget = (params: BridgeParams) => postNative('intelligent/notifyWidget', params)
export const updateArmStatus = (params?: BridgeParams) => postNative('intelligent/updateArmStatus', params)
export const showArmedSettingDialog = (params?: BridgeParams) => postNative('intelligent/showSetSceneDialog', params)
export const updateGeofence = (geofence: {entityType: string}) =>
  postNative<Record<string, unknown> | undefined>('intelligent/updateGeofence', geofence)
export const notifyGeofence = (params: BridgeParams) => postNative('intelligent/notifyGeofence', params)

// Siri

type SiriShortcuts = {list?: unknown} | undefined

export const getSiriShortcut = (params: BridgeParams) =>
  postNative<SiriShortcuts>('intelligent/getSiriShortcut', params)
export const addSceneToSiri = (shortcut: BridgeParams) => postNative('intelligent/addSceneToSiri', shortcut)
export const getWidgetSiriShortcut = (params: BridgeParams) =>
  postNative<SiriShortcuts>('widget/getSiriShortcut', params)
export const addWidgetSiriShortcut = (shortcut: BridgeParams) => postNative('widget/addSiriShortcut', shortcut)
