import {createPostNative, toContainerParams} from '@app/runtime/bridge/hostBridge'
import {pickDeviceRef} from './pickDeviceRef'
import {buildInfo} from './settings/buildInfo'
import type {DeviceRef} from './types'

export const postNative = createPostNative({version: buildInfo.version, moduleKey: buildInfo.name})

// The user and the app

interface UserInfo {
  countryCode?: string
  userId?: string
  userName?: string
  phone?: string
  email?: string
}

export const getUserInfo = () => postNative<UserInfo>('common/getUserInfo')
export const loginout = () => postNative('common/logout')
export const openEmailBinding = () => postNative('common/mailSetting')
export const getApplicationInfo = () => postNative('common/getApplicationInfo')
/** Responds with a JSON string. */
export const getConstantUrl = (urlKeys: string[]) => postNative<string>('common/getConstantUrl', {urlKeys})

// Containers and pages

/** Screen of another plug-in: its module key and name, and its launch parameters in `ext` or `extendParam`. */
type PluginScreen = {
  mk: string
  mn: string
  /** Sent URL-encoded only if it's an object. */
  ext?: object | string
  extendParam?: string
  /** Version of the other plug-in. */
  bundleVersion?: string
  statusBarStyle?: string
}
/** Same as `PluginScreen`, but with long field names, which the host accepts as well. */
type PluginScreenWithLongNames = {
  moduleKey: string
  moduleName: string
  bundleVersion: string
  extendParam: string
}

export const startModule = (screen: PluginScreen | PluginScreenWithLongNames) =>
  postNative('common/startModule', screen)
export const openWebContainer = ({url}: {url: string}) => postNative('common/webview', {url})
export const exitRnContainer = (containerKey?: string) =>
  postNative('common/exitRnContainer', toContainerParams(containerKey))
/** Opens a tab of the host app: "0" is the home tab, "3" the account tab. */
export const gotoAppIndex = (index: string = '0') => postNative('go/home', {index})

// Cameras

/** Camera data from the host. Any field may be missing. */
export interface HostDevice {
  deviceModel?: string
  catalog?: string
  subCategory?: string
  /** An object, or its JSON string. */
  propertiesMap?: unknown
  [field: string]: unknown
}

const toHostIds = ({deviceId, channelId, productId}: DeviceRef) => ({
  pid: productId === '-1' ? '' : productId,
  cid: channelId,
  did: deviceId,
})

/** Fetches a camera's abilities, such as "cm_multiCamera" in `refs`. */
export const getDeviceInfo = (device: DeviceRef) =>
  postNative<{refs?: unknown} | undefined>('device/getDeviceInfoCache', toHostIds(device))
/** Fetches all other data about a camera. */
export const getDeviceRecord = (device: DeviceRef) =>
  postNative<HostDevice | undefined>('device/getDeviceInfo', toHostIds(device))
/** On Android the response is a JSON string. */
export const getDevicesPwd = (devices: {deviceId: string; encryptSecret?: string; productId?: string}[]) =>
  postNative('media/cloudSpacePassword', {devices: JSON.stringify(devices)})

// Recordings, messages and reports of a camera

type DayQuery = DeviceRef & {queryDateString?: string; enterFrom?: string}

export const openVideo = (records: DeviceRef & {queryType: string; querySubType: string}) =>
  postNative('media/videoList', records)
export const goToHorizonalVideoVC = (video: DeviceRef & {playType: number}) =>
  postNative('common/openNativeContainer', {url: '/video/horizonalVideoVC', param: video})
export const gotoRecycleBinRecordList = () => postNative('media/gotoRecycleBinRecordList')
export const gotoMessage = (device: DeviceRef) => postNative('media/gotoMessage', pickDeviceRef(device))
export const gotoAiSearch = (search: DeviceRef & {enterFrom?: string}) =>
  postNative('message/gotoAiSearch', {...search, time: Date.now()})
export const openDailyView = (day: DayQuery) => postNative('message/toDailyEvent', day)
export const toAiDailyQuickLook = (day: DayQuery) => postNative('message/toAiDailyQuickLook', day)
export const openSecurityReport = (day: DayQuery) => postNative('message/toSecurityReport', day)

// The App Store

export const getAppBundleId = () => postNative<{bundleId?: string} | undefined>('pay/supportApplePay')
export const getAppStoreStorefront = () => postNative('common/pay/appStoreStorefront')
/** Opens the App Store's page for managing subscriptions. */
export const appleEdit = () => postNative('pay/edit')
/** Opens the App Store's page for restoring purchases. */
export const appleRestore = () => postNative('pay/restorePurchase')
