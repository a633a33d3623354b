import {capitalize} from '@app/runtime/utils/capitalize'
import type {Container} from '../containers'
import {combineDeviceInfo} from '../deviceInfo'
import {protectModuleConfig} from '../settings/config'
import type {DeviceRef} from '../types'
import {toOneOrZero} from './flags'
import {sendEvent} from './sendEvent'

/** Fields that screens pass for an analytics event. */
export interface ScreenFields {
  timestamp?: number
  v_screen_name?: string
  /** Whether the camera is shared with the user. */
  v_is_shared_device?: unknown
  /** Camera that the event is about. Events of `sendWithDevice` contain the camera's details instead. */
  deviceInfo?: Partial<DeviceRef> | null
  [field: string]: unknown
}

const {v_service_type} = protectModuleConfig

/** Fetches the camera's details from the host, adds them to the event and sends it. */
async function sendWithDevice({deviceInfo, ...event}: ScreenFields & {event_id: string}): Promise<void> {
  const deviceDetails = await combineDeviceInfo(deviceInfo)
  sendEvent({...event, ...deviceDetails})
}

/** Returns the caller's time for an event, or else the current time. */
const getTimestamp = ({timestamp}: ScreenFields) => timestamp || Date.now()

/**
 * Analytics events for a container's screens about plans and cameras. Screens where the user chooses an offer use
 * `goodsTracking`. All calls are fire-and-forget.
 */
export const createPlanTracking = ({launch}: Pick<Container, 'launch'>) => ({
  sendScreenView: (fields: ScreenFields) =>
    void sendWithDevice({
      ...fields,
      event_id: 'v_screen_view',
      timestamp: getTimestamp(fields),
      stay_time: fields.stay_time || 0,
      v_app_enter_from: launch.enter_from,
      v_service_type,
      v_is_shared_device: toOneOrZero(fields.v_is_shared_device),
      v_marketing_activity_id: fields.v_marketing_activity_id ?? '',
      v_language: protectModuleConfig.v_language,
    }),
  sendDeviceServiceManagementView: (fields: ScreenFields) =>
    void sendWithDevice({
      ...fields,
      event_id: 'v_screen_view_vDeviceServiceManagement',
      timestamp: getTimestamp(fields),
      stay_time: fields.stay_time || 0,
      v_app_enter_from: launch.enter_from,
      v_service_type,
      v_service_level: capitalize(String(fields.v_service_level ?? '').toLowerCase()),
      v_is_renew: fields.v_is_renew ? 1 : 0,
      v_is_shared_device: toOneOrZero(fields.v_is_shared_device) ?? '',
    }),
  sendPayClick: (fields: ScreenFields) =>
    void sendWithDevice({
      ...fields,
      event_id: 'a_pay_click',
      timestamp: getTimestamp(fields),
      v_app_enter_from: launch.enter_from,
      v_service_type,
      v_is_renew: fields.v_is_renew ? 1 : 0,
      v_portrait_list: fields.v_portrait_list ?? [],
      v_is_shared_device: toOneOrZero(fields.v_is_shared_device) ?? '',
    }),
  sendScreenClick: (fields: ScreenFields) =>
    sendEvent({
      ...fields,
      event_id: 'v_screen_click',
      timestamp: getTimestamp(fields),
      v_app_enter_from: launch.enter_from,
      v_service_type,
      v_is_shared_device: toOneOrZero(fields.v_is_shared_device),
    }),
})

export const sendGoodsClick = (fields: ScreenFields) =>
  sendEvent({...fields, event_id: 'v_goods_click', timestamp: getTimestamp(fields), v_service_type})
export const sendVideoPlayResult = (fields: ScreenFields) =>
  sendEvent({...fields, event_id: 'v_introduce_video_play_result', timestamp: getTimestamp(fields), v_service_type})
export const sendFeedBack = (fields: ScreenFields) =>
  sendEvent({...fields, event_id: 'v_devicehealth_feedback', timestamp: getTimestamp(fields), v_service_type})

/** Builds the fields that the three events below share. Their time is always the current one. */
const buildCommonFields = (fields: ScreenFields) => ({
  ...fields,
  timestamp: Date.now(),
  v_service_type,
  v_is_shared_device: toOneOrZero(fields.v_is_shared_device) ?? '',
})
export const sendSlide = (fields: ScreenFields) =>
  sendEvent({...buildCommonFields(fields), event_id: 'v_screen_slide', stay_time: 0})
export const sendPopupShow = (fields: ScreenFields) =>
  sendEvent({...buildCommonFields(fields), event_id: 'v_popup_show', stay_time: 0})
export const sendABexperiment = (fields: ScreenFields) =>
  sendEvent({...buildCommonFields(fields), event_id: 'v_abexperiment_assign'})

/** Reports how long a screen took from `startTime` to the end of its first load. Later loads aren't reported. */
export function sendScreenLoading({startTime, firstTime, ...fields}: ScreenFields): void {
  const start = Number(startTime)
  const isStartKnown = start > 0
  if (!firstTime || !isStartKnown) return
  const now = Date.now()
  sendEvent({
    ...fields,
    event_id: 'v_screen_loading',
    timestamp: now,
    v_loading_duration: now - start,
    v_service_type,
  })
}

export const sendAirecClick = (fields: ScreenFields) =>
  sendEvent({
    ...fields,
    event_id: 'v_airec_strategy_click',
    timestamp: Date.now(),
    userCountryCode: protectModuleConfig.userCountryCode,
  })

export const sendFeatureExposure = (fields: ScreenFields) =>
  sendEvent({...fields, event_id: 'v_feature_exposure', timestamp: Date.now()})
