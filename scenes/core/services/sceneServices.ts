/*
 * Declares typed server calls for finding devices and their capabilities, and for listing,
 * running, saving, deleting and sorting scenes. Manual scenes and automations have separate
 * methods for saving and deleting, with different bodies, so callers choose by type first. Each
 * function comes from `method`: it posts its body, accepts an abort signal as second argument and
 * resolves with undefined if the response has no data.
 */
import type {ActionItem, DeviceRecord, Id, SceneInfo} from '../types'
import {method, type PageCursor, type PageInfo, type SuccessReply, timedOptions} from './method'

type FamilyParams = {familyId: string}
/**
 * Contains no home ID. Calls that need one, such as `getSceneListOfDevice`, add `FamilyParams`.
 */
type DeviceParams = Pick<DeviceRecord, 'deviceId' | 'productId' | 'apId'>
type AppParams = {uuid?: string | undefined}

type DevicePage = PageInfo & {item?: DeviceRecord[]}
/** Raw capabilities of a device, to be parsed with `parseCapabilities`. */
type CapabilitiesReply = {item?: unknown[]; channelList?: {channelId: string; channelName?: string; item?: unknown[]}[]}

/** Raw scenes, to be parsed with `parseScene`. */
export type SceneListsReply = {sceneList?: unknown[]; autoList?: unknown[]}
/**
 * Also the reply of `runArmed`, which posts to the same server method. Every level is optional, so
 * code that looks for failed commands must cope with a missing list at each step.
 */
export type RunReply = {noCmds?: boolean; resultList?: {cmdList?: {success?: boolean}[]}[]}

/**
 * `showHomepage` belongs to manual scenes only; automations send conditions, match types and a
 * precondition instead. The type doesn't strip anything: `method` hands the object to `Post` as it
 * is, so extra fields of a scene held in a variable go along.
 */
type SceneBody = FamilyParams & AppParams & Pick<SceneInfo, 'name' | 'picture' | 'actionList' | 'showHomepage'>
type AutomationBody = FamilyParams &
  AppParams &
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
type WithId = {id: Id}

/** Position of a scene on the host app's homepage. `sort` starts at 1. */
export type HomeSortItem = {id: Id; sort: number; smartType?: string; name?: string}

/** `smartType` is 1 for devices that can trigger automations, 2 for devices that can perform actions. */
export const getSmartDevicePage = method<FamilyParams & PageCursor & {smartType: 1 | 2}, DevicePage>(
  'device.list.SmartDevicePageV2',
)
/** Fetches the devices that can be used for status conditions. */
export const getStatusDevice = method<FamilyParams & PageCursor & {smartType: 3}, DevicePage>(
  'iot.smart.GetSmartDeviceList',
)

export const getDeviceAction = method<
  DeviceParams & AppParams,
  CapabilitiesReply & {hasPreset?: boolean; ptzChn?: unknown; multiView?: unknown; supportSmartTrack?: boolean}
>('iot.smart.GetDeviceAction')
export const getDeviceTrigger = method<
  DeviceParams &
    AppParams & {language?: string | undefined; appId?: string | undefined; channelId?: string | undefined},
  CapabilitiesReply
>('iot.smart.GetDeviceTrigger')
export const getDeviceStatusCond = method<DeviceParams & {channelId?: string | undefined}, CapabilitiesReply>(
  'iot.smart.GetDeviceStatusCond',
)

/** With `smartType` 1, only manual scenes are returned. */
export const getMixtureHomeList = method<FamilyParams & AppParams & {smartType?: 1}, SceneListsReply>(
  'iot.smart.GetMixtureHomeList',
  timedOptions,
)
export const getSceneListOfDevice = method<FamilyParams & DeviceParams, SceneListsReply>(
  'iot.smart.GetSceneListOfDevice',
)
/** `smartType` is 1 for manual scenes, 2 for automations. */
export const getSmartBaseList = method<
  FamilyParams & {smartType: 1 | 2},
  {result?: {id: Id; name: string; picture?: string}[]}
>('iot.smart.GetSmartBaseList')
/**
 * The reply fits the second argument of `canAddScene`. If it is undefined, that function takes the
 * count as 0 and returns true.
 */
export const getSceneCount = method<FamilyParams, {sceneCount?: number; autoCount?: number}>('iot.smart.GetSceneCount')
export const getSmartSceneDetail = method<
  FamilyParams & {id: Id; homeType: string},
  Pick<SceneInfo, 'homeType' | 'name' | 'picture' | 'showHomepage'> & {actionList?: ActionItem[]}
>('iot.control.GetSmartSceneDetails')

/**
 * `runArmed` calls the same server method with `sceneType` "armed", so this literal is what tells
 * the two uses apart.
 */
export const triggerScene = method<FamilyParams & {sceneId: Id; sceneType: 'scene'}, RunReply>(
  'iot.smart.TriggerScene',
  timedOptions,
)
export const switchAutomation = method<FamilyParams & {automationId: Id; enable: boolean}, SuccessReply>(
  'iot.smart.SwitchAutomation',
  timedOptions,
)
/**
 * A manual scene's ID is sent as `sceneId`, an automation's as `automationId`. Switching between
 * the two delete calls means changing the key as well.
 */
export const delSmartScene = method<FamilyParams & {sceneId: Id}, SuccessReply>('iot.smart.DelSmartScene')
export const delAutomation = method<FamilyParams & {automationId: Id}, SuccessReply>('iot.smart.DelAutomation')
/**
 * The new ID may be missing from the reply, so check it before using it to update or delete the
 * scene.
 */
export const addSmartScene = method<SceneBody, Partial<WithId>>('iot.smart.AddSmartScene', timedOptions)
export const addAutomation = method<AutomationBody, Partial<WithId>>('iot.smart.AddAutomation', timedOptions)
/**
 * The reply contains no scene, so a cached copy has to be updated from the values that were sent.
 */
export const updateSmartScene = method<WithId & SceneBody, SuccessReply>('iot.smart.UpdateSmartScene')
export const updateAutomation = method<WithId & AutomationBody, SuccessReply>('iot.smart.UpdateAutomation')
export const getAutomationAction = method<object, unknown>('iot.control.GetAutomationAction')

/**
 * Fetches whether a camera has reached the maximum number of scenes that record with it. `type` is 1 for manual scenes,
 * 2 for automations.
 */
export const getDeviceAutomationLinkageLimit = method<
  FamilyParams & {
    deviceList: Pick<DeviceRecord, 'channelId' | 'deviceId' | 'productId'>[]
    sceneId?: Id | undefined
    /**
     * These codes mean the same as in `getSmartBaseList`, but not as in `getSmartDevicePage`,
     * where 1 and 2 tell triggers from actions.
     */
    type: 1 | 2
  },
  {deviceList?: {outLimit?: boolean}[]}
>('iot.smart.GetDeviceAutomationLinkageLimit')
export const getDeviceBasicInfo = method<DeviceParams, {name?: string; icon?: string}>('device.composite.BasicInfoGet')

export const getMixtureCacheHomeList = method<FamilyParams, {homeList?: unknown[]}>(
  'iot.smart.GetMixtureCacheHomeListVer2',
)
/**
 * Since `sort` starts at 1, it is the list index plus 1: the item at index 0 gets 1, the one at
 * index 4 gets 5.
 */
export const sortMixtureHome = method<FamilyParams & {homeSort: HomeSortItem[]}, SuccessReply>(
  'iot.smart.SortMixtureHome',
)
