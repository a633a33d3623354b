import {createPostNative, toContainerParams} from '@app/runtime/bridge/hostBridge'
import {answers, defineOperations, none} from '@app/runtime/bridge/operations'
import {isMainland} from '@app/runtime/edition/edition'
import {buildInfo} from './settings/buildInfo'
import type {DeviceRef} from './types'

export const postNative = createPostNative({version: buildInfo.version, moduleKey: buildInfo.name})

/** Camera data from the host. Any field may be missing. */
export interface HostDevice {
  deviceModel?: string
  catalog?: string
  subCategory?: string
  /** An object, or its JSON string. */
  propertiesMap?: unknown
  [field: string]: unknown
}

/** Screen of another plug-in. `ext` is sent URL-encoded only if it's an object. */
interface PluginPage {
  mk: string
  mn: string
  ext?: object | string
  extendParam?: string
  bundleVersion?: string
  statusBarStyle?: string
}
/** Like `PluginPage`, but with the longer field names that some screens expect. */
interface HostPage {
  moduleKey: string
  moduleName: string
  bundleVersion: string
  extendParam: string
}
type DayQuery = DeviceRef & {queryDateString?: string; enterFrom?: string}

const toHostIds = ({deviceId, channelId, productId}: DeviceRef) => ({
  pid: productId === '-1' ? '' : productId,
  cid: channelId,
  did: deviceId,
})
const about = ({deviceId, channelId, productId}: DeviceRef) => ({deviceId, channelId, productId})

export const {
  getUserInfo,
  getApplicationInfo,
  getConstantUrl,
  openWebContainer,
  startModule,
  exitRnContainer,
  loginout,
  gotoAppIndex,
  getDeviceInfo,
  getDeviceRecord,
  getDevicesPwd,
  openVideo,
  gotoRecycleBinRecordList,
  gotoMessage,
  gotoAiSearch,
  openDailyView,
  toAiDailyQuickLook,
  openSecurityReport,
  goToHorizonalVideoVC,
  openEmailBinding,
  getAppBundleId,
  getAppStoreStorefront,
  appleEdit,
  appleRestore,
} = defineOperations(postNative, isMainland, {
  getUserInfo: {
    path: answers<{countryCode?: string; userId?: string; userName?: string; phone?: string; email?: string}>(
      'common/getUserInfo',
    ),
    params: none,
  },
  getApplicationInfo: {path: 'common/getApplicationInfo', params: none},
  /** Responds with a JSON string. */
  getConstantUrl: {path: answers<string>('common/getConstantUrl'), params: (urlKeys: string[]) => ({urlKeys})},
  openWebContainer: {path: 'common/webview', params: ({url}: {url: string}) => ({url})},
  startModule: {path: 'common/startModule', params: (page: PluginPage | HostPage) => ({...page})},
  exitRnContainer: {path: 'common/exitRnContainer', params: toContainerParams},
  loginout: {path: 'common/logout', params: none},
  /** Opens a tab of the host app: "0" is the home tab, "3" the account tab. */
  gotoAppIndex: {path: 'go/home', params: (index: string = '0') => ({index})},
  getDeviceInfo: {path: answers<{refs?: unknown} | undefined>('device/getDeviceInfoCache'), params: toHostIds},
  getDeviceRecord: {path: answers<HostDevice | undefined>('device/getDeviceInfo'), params: toHostIds},
  /** On Android the response is a JSON string. */
  getDevicesPwd: {
    path: 'media/cloudSpacePassword',
    params: (devices: {deviceId: string; encryptSecret?: string; productId?: string}[]) => ({
      devices: JSON.stringify(devices),
    }),
  },
  openVideo: {
    path: 'media/videoList',
    params: (records: DeviceRef & {queryType: string; querySubType: string}) => ({...records}),
  },
  gotoRecycleBinRecordList: {path: 'media/gotoRecycleBinRecordList', params: none},
  gotoMessage: {path: 'media/gotoMessage', params: about},
  gotoAiSearch: {
    path: 'message/gotoAiSearch',
    params: (search: DeviceRef & {enterFrom?: string}) => ({...search, time: Date.now()}),
  },
  openDailyView: {path: 'message/toDailyEvent', params: (day: DayQuery) => ({...day})},
  toAiDailyQuickLook: {path: 'message/toAiDailyQuickLook', params: (day: DayQuery) => ({...day})},
  openSecurityReport: {path: 'message/toSecurityReport', params: (day: DayQuery) => ({...day})},
  goToHorizonalVideoVC: {
    path: 'common/openNativeContainer',
    params: (video: DeviceRef & {playType: number}) => ({url: '/video/horizonalVideoVC', param: video}),
  },
  openEmailBinding: {path: 'common/mailSetting', params: none},
  getAppBundleId: {path: answers<{bundleId?: string} | undefined>('pay/supportApplePay'), params: none},
  getAppStoreStorefront: {path: 'common/pay/appStoreStorefront', params: none},
  /** Open the App Store's own pages for managing subscriptions and restoring purchases. */
  appleEdit: {path: 'pay/edit', params: none},
  appleRestore: {path: 'pay/restorePurchase', params: none},
})
