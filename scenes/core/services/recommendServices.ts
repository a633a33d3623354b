/*
 * Declares typed server calls for scene templates, from listing them to building a scene from one.
 * A template is addressed by `familyId` and `recommendSceneType`; the type list returns the latter
 * for the calls that follow. All go through `method`, so a reply without data arrives as
 * undefined.
 */
import type {DeviceRecord, EffectivePeriod, Id} from '../types'
import {method, type PageCursor, type PageInfo} from './method'

type TemplateParams = {familyId: string; recommendSceneType: Id}
type Devices = unknown[]

export const RecommendTemplateTypeList = method<
  {familyId: string},
  {recommendIfEnableList?: {recommendSceneType: Id; triggerType: 'manual' | 'auto'; [field: string]: unknown}[]}
>('iot.smart.RecommendTemplateTypeList')
export const RecommendTemplateDetail = method<
  TemplateParams,
  {recommendSceneType: Id; conditionTypes?: Id[]; actionTypes?: Id[]}
>('iot.smart.RecommendTemplateDetail')
/**
 * Both device lists share one cursor: pass the reply's `transferStr` into the next call and append
 * to both.
 */
export const RecommendTemplateDevices = method<
  TemplateParams & PageCursor,
  PageInfo & {ifInfrared?: unknown; condDevices?: DeviceRecord[]; devices?: DeviceRecord[]}
>('iot.smart.RecommendTemplateDevices')
/** Fetches devices to buy for the parts of a template that the home has no device for. */
export const RecommendPurchaseDevice = method<
  TemplateParams,
  {
    deviceList?: {actionType: Id; [field: string]: unknown}[]
    condDeviceList?: {conditionType: Id; [field: string]: unknown}[]
  }
>('iot.smart.RecommendPurchaseDevice')
export const RecommendTemplateBuildScene = method<
  TemplateParams & {
    name: string
    icon: string
    /**
     * Elements are `unknown`, so the compiler doesn't check what a device entry contains.
     */
    devices: Devices
    /** Only for manual scenes. The fields below are only for automations. */
    showHomePage?: unknown
    precondition?: {effectiveTime: EffectivePeriod}
    condDevices?: Devices
    condTiming?: unknown
    areaName?: string
  },
  {sceneId?: Id; sceneType?: string}
>('iot.smart.RecommendTemplateBuildScene')

/**
 * From here on, parameters are plain `object` and replies `unknown`. The compiler catches no
 * misspelled field, and callers must narrow a reply before reading it.
 */
export const RecommendTypeList = method<object, unknown>('iot.smart.RecommendTypeList')
export const RecommendTypeDel = method<object, unknown>('iot.smart.RecommendTypeDel')
export const RecommendDevices = method<object, unknown>('iot.smart.RecommendDevices')
export const RecommendSave = method<object, unknown>('iot.smart.RecommendSave')
export const RecommendDetail = method<object, unknown>('iot.smart.RecommendDetail')
export const SwitchRecommend = method<object, unknown>('iot.smart.SwitchRecommend')
