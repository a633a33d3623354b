import {createBridge} from '@app/runtime/bridge/hostBridge'
import {answers, defineOperations, none, toContainerParams} from '@app/runtime/bridge/operations'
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

const permissions = {
  Camera: {ios: 'Camera', android: 'android.permission.CAMERA'},
  Album: {ios: 'Album', android: 'android.permission.WRITE_EXTERNAL_STORAGE'},
  Audio: {ios: 'Audio', android: 'android.permission.RECORD_AUDIO'},
}

export const {
  getOAuthInfo,
  getUserInfo,
  getApplicationInfo,
  getCurrentFamilyInfo,
  startModule,
  openUrl,
  exitApp,
  notifyLogout,
  dismissLoading,
  dismiss,
  keyboardSwitch,
  getCameraPicPermission,
  uploadFile,
  cancelUploadFile,
  getDeviceInfo,
  getDeviceDetail,
  getConstantUrl,
  handleNativeEvent,
  gotoScanPage,
  noticeRN,
  openPDF,
} = defineOperations(postNative, isMainland, {
  getOAuthInfo: {path: answers<OAuthInfo>('common/getOauthInfo'), params: none},
  getUserInfo: {path: 'common/getUserInfo', params: none},
  getApplicationInfo: 'common/getApplicationInfo',
  getCurrentFamilyInfo: 'deviceHome/getCurrentFamilyInfo',
  startModule: 'common/startModule',
  openUrl: {path: 'common/webview', mainland: 'common/pushWebviewContainer', params: (url: string) => ({url})},
  exitApp: {path: 'rn/exitApp', mainland: 'common/exitRnContainer', params: toContainerParams},
  notifyLogout: {path: 'common/logout', mainland: 'common/loginout', params: none},
  dismissLoading: {path: 'common/dismissLoading', params: none},
  dismiss: {path: 'agent/dismiss', params: none},
  keyboardSwitch: {path: 'common/keyboardSwitch', params: (isOn: boolean) => ({enable: String(isOn)})},
  getCameraPicPermission: {
    path: 'permission/request',
    params: (kind: keyof typeof permissions) => ({permission: [permissions[kind][isAndroid() ? 'android' : 'ios']]}),
  },
  uploadFile: {
    path: 'common/uploadFile',
    params: (filePath: string, businessType: string) => ({fileList: [{businessType, filePath}]}),
  },
  cancelUploadFile: {path: 'common/cancelUploadFile', params: (filePath: string) => ({fileList: [{filePath}]})},
  getDeviceInfo: 'device/getDeviceInfo',
  getDeviceDetail: 'device/getDeviceDetail',
  getConstantUrl: 'common/getConstantUrl',
  handleNativeEvent: 'agent/handleNativeEvent',
  gotoScanPage: 'common/gotoScanPage',
  noticeRN: 'rn/notice',
  openPDF: 'common/openPdf',
})

/** Opens the page that a host link points to. */
export const openNewPage = (link: string) => postNative(link)

/**
 * Lets the host format a time, given in seconds, by a pattern such as "yyyy-MM-dd". Returns undefined in the mainland
 * edition, whose host doesn't support this.
 */
export async function getSystemTime(timeInterval: number, formate: string): Promise<string | undefined> {
  if (isMainland()) return undefined
  const answer = await postNative<{date?: string} | undefined>('common/date', {timeInterval, formate})
  return answer?.date
}
