import type {ActionItem, DeviceRecord, Id, SceneInfo} from '../types'
import {type Done, method, type PageCursor, type PageEnd, timed} from './method'

type OfFamily = {familyId: string}
type OfDevice = Pick<DeviceRecord, 'deviceId' | 'productId' | 'apId'>
type ForApp = {uuid?: string | undefined}

type DevicePage = PageEnd & {item?: DeviceRecord[]}
/** Raw capabilities of a device, to be parsed with `readCapabilities`. */
type Capabilities = {item?: unknown[]; channelList?: {channelId: string; channelName?: string; item?: unknown[]}[]}

/** Raw scenes, to be parsed with `readScene`. */
export type SceneListsReply = {sceneList?: unknown[]; autoList?: unknown[]}
export type RunReply = {noCmds?: boolean; resultList?: {cmdList?: {success?: boolean}[]}[]}

type SceneBody = OfFamily & ForApp & Pick<SceneInfo, 'name' | 'picture' | 'actionList' | 'showHomepage'>
type AutomationBody = OfFamily &
  ForApp &
  Pick<
    SceneInfo,
    | 'name'
    | 'picture'
    | 'actionList'
    | 'matchType'
    | 'statusMatchType'
    | 'conditionList'
    | 'statusConditionList'
    | 'precondition'
    | 'areaName'
  >
type Saved = {id: Id}

/** Position of a scene on the host app's homepage. `sort` starts at 1. */
export type HomeSortItem = {id: Id; sort: number; smartType?: string; name?: string}

/** `smartType` is 1 for devices that can trigger automations, 2 for devices that can perform actions. */
export const getSmartDevicePage = method<OfFamily & PageCursor & {smartType: 1 | 2}, DevicePage>(
  'device.list.SmartDevicePageV2',
)
/** Fetches devices with a state that a validity scope can test. */
export const getStatusDevice = method<OfFamily & PageCursor & {smartType: 3}, DevicePage>(
  'iot.smart.GetSmartDeviceList',
)

export const getDeviceAction = method<
  OfDevice & ForApp,
  Capabilities & {hasPreset?: boolean; ptzChn?: unknown; multiView?: unknown; supportSmartTrack?: boolean}
>('iot.smart.GetDeviceAction')
export const getDeviceTrigger = method<
  OfDevice & ForApp & {language?: string | undefined; appId?: string | undefined; channelId?: string | undefined},
  Capabilities
>('iot.smart.GetDeviceTrigger')
export const getDeviceStatusCond = method<OfDevice & {channelId?: string | undefined}, Capabilities>(
  'iot.smart.GetDeviceStatusCond',
)

/** `smartType` 1: only manual scenes. */
export const getMixtureHomeList = method<OfFamily & ForApp & {smartType?: 1}, SceneListsReply>(
  'iot.smart.GetMixtureHomeList',
  timed,
)
export const getSceneListOfDevice = method<OfFamily & OfDevice, SceneListsReply>('iot.smart.GetSceneListOfDevice')
/** `smartType`: 1 manual scenes, 2 automations. */
export const getSmartBaseList = method<
  OfFamily & {smartType: 1 | 2},
  {result?: {id: Id; name: string; picture?: string}[]}
>('iot.smart.GetSmartBaseList')
export const getSceneCount = method<OfFamily, {sceneCount?: number; autoCount?: number}>('iot.smart.GetSceneCount')
export const getSmartSceneDetail = method<
  OfFamily & {id: Id; homeType: string},
  Pick<SceneInfo, 'homeType' | 'name' | 'picture' | 'showHomepage'> & {actionList?: ActionItem[]}
>('iot.control.GetSmartSceneDetails')

export const triggerScene = method<OfFamily & {sceneId: Id; sceneType: 'scene'}, RunReply>(
  'iot.smart.TriggerScene',
  timed,
)
export const switchAutomation = method<OfFamily & {automationId: Id; enable: boolean}, Done>(
  'iot.smart.SwitchAutomation',
  timed,
)
export const delSmartScene = method<OfFamily & {sceneId: Id}, Done>('iot.smart.DelSmartScene')
export const delAutomation = method<OfFamily & {automationId: Id}, Done>('iot.smart.DelAutomation')
export const addSmartScene = method<SceneBody, Partial<Saved>>('iot.smart.AddSmartScene', timed)
export const addAutomation = method<AutomationBody, Partial<Saved>>('iot.smart.AddAutomation', timed)
export const updateSmartScene = method<Saved & SceneBody, Done>('iot.smart.UpdateSmartScene')
export const updateAutomation = method<Saved & AutomationBody, Done>('iot.smart.UpdateAutomation')
export const getAutomationAction = method<object, unknown>('iot.control.GetAutomationAction')

/**
 * Fetches whether a camera has reached the maximum number of scenes that record with it. `type` is 1 for manual scenes,
 * 2 for automations.
 */
export const getDeviceAutomationLinkageLimit = method<
  OfFamily & {
    deviceList: Pick<DeviceRecord, 'channelId' | 'deviceId' | 'productId'>[]
    sceneId?: Id | undefined
    type: 1 | 2
  },
  {deviceList?: {outLimit?: boolean}[]}
>('iot.smart.GetDeviceAutomationLinkageLimit')
export const getDeviceBasicInfo = method<OfDevice, {name?: string; icon?: string}>('device.composite.BasicInfoGet')

export const getMixtureCacheHomeList = method<OfFamily, {homeList?: unknown[]}>('iot.smart.GetMixtureCacheHomeListVer2')
export const sortMixtureHome = method<OfFamily & {homeSort: HomeSortItem[]}, Done>('iot.smart.SortMixtureHome')
