import {createBridge, toContainerParams} from '@app/runtime/bridge/hostBridge'
import {answers, defineOperations, none} from '@app/runtime/bridge/operations'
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

interface CurrentFamily {
  familyId?: string
  role?: string
  name?: string
  familyName?: string
}

interface SiriShortcut {
  invocationPhrase?: string
  exist?: boolean
  [field: string]: unknown
}
type SiriShortcuts = {list?: SiriShortcut[]} | undefined

export const {
  getOAuthInfo,
  notifyLogout,
  exitApp,
  openUrl,
  gotoShop,
  dismissLoading,
  getUserInfo,
  getApplicationInfo,
  startModule,
  mediaLinkageVideo,
  noticeRN,
  refreshHomeSceneList,
  sceneExecuted,
  getUserCanary,
  notifyWidget,
  getCurrentFamilyInfo,
  updateSelectedFamily,
  showArmedSettingDialog,
  updateGeofence,
  notifyGeofence,
  gotoSingleRecordPage,
  showAlertView,
  addSceneToSiri,
  getSiriShortcut,
  updateArmStatus,
  addWidgetSiriShortcut,
  getWidgetSiriShortcut,
  showGuideDialogView,
} = defineOperations(postNative, isMainland, {
  getOAuthInfo: {path: answers<OAuthInfo>('common/getOauthInfo'), params: none},
  notifyLogout: {path: 'common/logout', mainland: 'mv://common/loginout', params: none},
  exitApp: {path: 'rn/exitApp', mainland: 'mv://common/exitRnContainer', params: toContainerParams},
  openUrl: {path: 'common/webview', mainland: 'mv://common/pushWebviewContainer', params: (url: string) => ({url})},
  gotoShop: {path: 'go/home', params: () => ({index: 2})},
  dismissLoading: {path: 'common/dismissLoading', params: none},
  getUserInfo: {path: answers<{userId?: string} | undefined>('common/getUserInfo'), params: none},
  getApplicationInfo: answers<ApplicationInfo>('common/getApplicationInfo'),
  startModule: 'common/startModule',
  mediaLinkageVideo: answers<{result?: string} | undefined>('media/linkageVideo'),
  noticeRN: 'rn/notice',
  refreshHomeSceneList: 'intelligent/refreshHomeSceneList',
  sceneExecuted: 'intelligent/SceneExecute',
  getUserCanary: answers<{newCanary?: unknown} | undefined>('common/getUserCanary'),
  notifyWidget: 'intelligent/notifyWidget',
  getCurrentFamilyInfo: answers<CurrentFamily | undefined>('deviceHome/getCurrentFamilyInfo'),
  updateSelectedFamily: 'deviceHome/updateSelectedFamily',
  showArmedSettingDialog: 'intelligent/showSetSceneDialog',
  updateGeofence: 'intelligent/updateGeofence',
  notifyGeofence: 'intelligent/notifyGeofence',
  gotoSingleRecordPage: 'media/gotoSingleRecordPage',
  showAlertView: 'common/showAlertView',
  addSceneToSiri: 'intelligent/addSceneToSiri',
  getSiriShortcut: answers<SiriShortcuts>('intelligent/getSiriShortcut'),
  updateArmStatus: 'intelligent/updateArmStatus',
  addWidgetSiriShortcut: 'widget/addSiriShortcut',
  getWidgetSiriShortcut: answers<SiriShortcuts>('widget/getSiriShortcut'),
  showGuideDialogView: answers<{showSuccess?: string; closeType?: string} | undefined>('common/showGuideDialogView'),
})
