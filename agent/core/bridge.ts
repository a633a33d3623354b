import {type BridgeParams, createBridge, toContainerParams} from '@app/runtime/bridge/hostBridge'
import {isMainland} from '@app/runtime/edition/edition'
import {isAndroid} from '@app/runtime/phone/isAndroid'
import type {OAuthInfo} from '@app/runtime/request/types'
import {buildInfo} from './buildInfo'
import {agentBundleConfig} from './config'

/** Sends a call to the host. Only its `url` parameter is fully URI-encoded. */
export const postNative = createBridge({
  style: 'plain',
  sender: () => ({name: agentBundleConfig.moduleKey, version: buildInfo.version}),
})

// The user, their home and the app

export const getOAuthInfo = () => postNative<OAuthInfo>('common/getOauthInfo')
export const getUserInfo = () => postNative('common/getUserInfo')
export const notifyLogout = () => postNative(isMainland() ? 'common/loginout' : 'common/logout')
export const getCurrentFamilyInfo = (params?: BridgeParams) =>
  postNative<{familyId?: string} | undefined>('deviceHome/getCurrentFamilyInfo', params)
export const getApplicationInfo = (params?: BridgeParams) => postNative('common/getApplicationInfo', params)
/** Responds with a JSON string. */
export const getConstantUrl = (params: {urlKeys: (string | null)[]}) =>
  postNative<string>('common/getConstantUrl', params)

/**
 * Lets the host format a time, given in seconds, by a pattern such as "yyyy-MM-dd". Returns undefined in the mainland
 * edition, whose host doesn't support this.
 */
export async function getSystemTime(timeInterval: number, formate: string): Promise<string | undefined> {
  if (isMainland()) return undefined
  const answer = await postNative<{date?: string} | undefined>('common/date', {timeInterval, formate})
  return answer?.date
}

// Containers and pages

export const exitApp = (containerKey?: string) =>
  postNative(isMainland() ? 'common/exitRnContainer' : 'rn/exitApp', toContainerParams(containerKey))
export const dismissLoading = () => postNative('common/dismissLoading')
export const dismiss = () => postNative('agent/dismiss')
export const startModule = (page: BridgeParams) => postNative('common/startModule', page)
/** Opens the page that a host link points to. */
export const openNewPage = (link: string) => postNative(link)
export const openUrl = (url: string) =>
  postNative(isMainland() ? 'common/pushWebviewContainer' : 'common/webview', {url})

// Keyboard, permissions and files

/**
 * Turns the host's own keyboard handling on or off. While the agent is open it is off, as the chat has its own. The chat
 * turns it off again after each return on Android, and at each focus of the text field on iOS. Never rejects, because
 * host apps without such handling refuse the call.
 */
export const keyboardSwitch = (isOn: boolean) =>
  postNative('common/keyboardSwitch', {enable: String(isOn)}).catch(() => undefined)

/** Names of the permissions on each system. */
const permissions = {
  Camera: {ios: 'Camera', android: 'android.permission.CAMERA'},
  Album: {ios: 'Album', android: 'android.permission.WRITE_EXTERNAL_STORAGE'},
  Audio: {ios: 'Audio', android: 'android.permission.RECORD_AUDIO'},
}

/** Asks the user for permission to use the camera, the photo library or, with `Audio`, the microphone. */
export function getCameraPicPermission(kind: keyof typeof permissions) {
  const permission = permissions[kind][isAndroid() ? 'android' : 'ios']
  return postNative<{enable?: boolean} | undefined>('permission/request', {permission: [permission]})
}

export const uploadFile = (filePath: string, businessType: string) =>
  postNative('common/uploadFile', {fileList: [{businessType, filePath}]})
export const cancelUploadFile = (filePath: string) => postNative('common/cancelUploadFile', {fileList: [{filePath}]})

// Devices

export const getDeviceInfo = (device: BridgeParams) => postNative('device/getDeviceInfo', device)
export const getDeviceDetail = (device: BridgeParams) =>
  postNative<{status?: boolean} | undefined>('device/getDeviceDetail', device)

// Calls that the agent doesn't use yet

export const openPDF = (params?: BridgeParams) => postNative('common/openPdf', params)
export const gotoScanPage = (params?: BridgeParams) => postNative('common/gotoScanPage', params)
/** Sends an event to all plug-ins. */
export const noticeRN = (notice?: BridgeParams) => postNative('rn/notice', notice)
export const handleNativeEvent = (params?: BridgeParams) => postNative('agent/handleNativeEvent', params)
