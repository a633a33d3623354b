import {track} from '@app/runtime/track'
import type {Container} from '../containers'
import {combineDeviceInfo} from '../deviceInfo'
import {buildInfo} from '../settings/buildInfo'
import {protectModuleConfig} from '../settings/config'
import type {DeviceRef} from '../types'
import {omitUndefined, toOneOrZero} from './flags'

/** Fields that screens pass for an analytics event. */
export interface ScreenFields {
  timestamp?: number
  v_screen_name?: string
  v_is_shared_device?: unknown
  /** Camera that the event is about. `sendWithDevice` replaces it with the camera's details from the host. */
  deviceInfo?: Partial<DeviceRef> | null
  [field: string]: unknown
}

const {v_service_type} = protectModuleConfig

const send = (event_id: string, fields: object) => track(omitUndefined({...fields, event_id}))
const getTimestamp = ({timestamp}: ScreenFields) => timestamp || Date.now()
const getRenewFlag = (fields: ScreenFields) => (fields.v_is_renew ? 1 : 0)
const capitalizeWord = (text: unknown) => {
  const [first = '', ...rest] = String(text ?? '').toLowerCase()
  return first.toUpperCase() + rest.join('')
}

/** Sends an event after fetching the camera's details from the host. */
async function sendWithDevice(event_id: string, {deviceInfo, ...fields}: ScreenFields, computed: object) {
  const timestamp = getTimestamp(fields)
  send(event_id, {...fields, ...(await combineDeviceInfo(deviceInfo)), timestamp, v_service_type, ...computed})
}

/** Sends an event with the current time, even if the caller passes a `timestamp`. */
const sendWithCurrentTime = (event_id: string, fields: ScreenFields, computed: object = {}) =>
  send(event_id, {
    ...fields,
    timestamp: Date.now(),
    v_service_type,
    v_is_shared_device: toOneOrZero(fields.v_is_shared_device) ?? '',
    ...computed,
  })

/**
 * Analytics events for a container's screens about plans and cameras. Screens where the user chooses an offer use
 * `goodsTracking`. All calls are fire-and-forget.
 */
export const createPlanTracking = ({launch}: Pick<Container, 'launch'>) => {
  const entry = {v_app_enter_from: launch.enter_from}
  return {
    sendScreenView: (fields: ScreenFields) =>
      void sendWithDevice('v_screen_view', fields, {
        ...entry,
        stay_time: fields.stay_time || 0,
        v_is_shared_device: toOneOrZero(fields.v_is_shared_device),
        v_marketing_activity_id: fields.v_marketing_activity_id ?? '',
        v_language: protectModuleConfig.v_language,
      }),
    sendDeviceServiceManagementView: (fields: ScreenFields) =>
      void sendWithDevice('v_screen_view_vDeviceServiceManagement', fields, {
        ...entry,
        stay_time: fields.stay_time || 0,
        v_service_level: capitalizeWord(fields.v_service_level),
        v_is_renew: getRenewFlag(fields),
        v_is_shared_device: toOneOrZero(fields.v_is_shared_device) ?? '',
      }),
    sendPayClick: (fields: ScreenFields) =>
      void sendWithDevice('a_pay_click', fields, {
        ...entry,
        v_is_renew: getRenewFlag(fields),
        v_portrait_list: fields.v_portrait_list ?? [],
        v_is_shared_device: toOneOrZero(fields.v_is_shared_device) ?? '',
      }),
    sendScreenClick: (fields: ScreenFields) =>
      send('v_screen_click', {
        ...fields,
        ...entry,
        timestamp: getTimestamp(fields),
        v_service_type,
        v_is_shared_device: toOneOrZero(fields.v_is_shared_device),
      }),
  }
}

const createSender = (event_id: string) => (fields: ScreenFields) =>
  send(event_id, {...fields, timestamp: getTimestamp(fields), v_service_type})
export const sendGoodsClick = createSender('v_goods_click')
export const sendVideoPlayResult = createSender('v_introduce_video_play_result')
export const sendFeedBack = createSender('v_devicehealth_feedback')

export const sendSlide = (fields: ScreenFields) => sendWithCurrentTime('v_screen_slide', fields, {stay_time: 0})
export const sendPopupShow = (fields: ScreenFields) => sendWithCurrentTime('v_popup_show', fields, {stay_time: 0})
export const sendABexperiment = (fields: ScreenFields) => sendWithCurrentTime('v_abexperiment_assign', fields)

/** Reports how long a screen took from `startTime` to the end of its first load. Later loads aren't reported. */
export function sendScreenLoading({startTime, firstTime, ...fields}: ScreenFields): void {
  if (!firstTime || !(Number(startTime) > 0)) return
  const now = Date.now()
  send('v_screen_loading', {
    ...fields,
    timestamp: now,
    v_loading_duration: now - Number(startTime),
    v_service_type,
  })
}

export const sendAirecClick = (fields: ScreenFields) =>
  send('v_airec_strategy_click', {
    ...fields,
    timestamp: Date.now(),
    userCountryCode: protectModuleConfig.userCountryCode,
  })

export const sendFeatureExposure = (fields: ScreenFields) =>
  send('v_feature_exposure', {...fields, timestamp: Date.now()})

interface HostCall {
  /** Duration in milliseconds. */
  request_consum: number
  url: string
  base_url?: string
  config_url?: string
  code: number
}

/** Reports how long the host took to respond. */
export const sendAjaxLog = ({request_consum, url, base_url, config_url, code}: HostCall) =>
  send('f_request_spend_time', {
    timestamp: Date.now(),
    request_url: url,
    base_url,
    config_url,
    request_consum,
    request_code: code,
    module: buildInfo.name,
    request_type: 'http',
    source_type: 'vh',
    bundle_version: buildInfo.version,
  })
