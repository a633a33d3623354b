import {splitEnterFrom} from '@app/services/base/splitEnterFrom'
import type {DeviceRef} from '../types'
import {toTrueOrFalse} from './flags'
import {pluginFields, sendEvent} from './sendEvent'

type Fields = Record<string, unknown>

interface CommonEvent {
  eventId: string
  chargeType?: string
  extraParam?: Fields
}

interface ScreenView extends Partial<DeviceRef> {
  chargeType?: string
  screenName?: string
  enter_from?: string
  [field: string]: unknown
}

interface ScreenClick extends Fields {
  elementId: string
  chargeType?: string
  /** Whether the camera is shared with the user. */
  sharingDevice?: unknown
  v_screen_name?: string
}

/** Analytics events for features that all services have, such as renewals. The caller passes the service type. */
export const anyServiceTracking = {
  sendCommonEventLog: ({eventId, chargeType, extraParam}: CommonEvent) =>
    sendEvent({
      timestamp: Date.now(),
      event_id: eventId,
      v_service_type: chargeType,
      ...pluginFields,
      ...extraParam,
    }),
  /** The caller passes the `event_id`. */
  sendLogCommon: (fields: Fields) => sendEvent({...fields, timestamp: Date.now(), ...pluginFields}),
  sendScreenView: ({chargeType, screenName, enter_from, deviceId, channelId, productId, ...fields}: ScreenView) =>
    sendEvent({
      timestamp: Date.now(),
      event_id: 'v_screen_view',
      v_service_type: chargeType ?? '',
      v_screen_name: screenName ?? '',
      ...splitEnterFrom(enter_from ?? ''),
      device_code: deviceId ?? '',
      channel_id: channelId ?? '0',
      v_product_id: productId ?? '',
      // These may replace fields from above, such as the name of the entry point.
      ...fields,
      ...pluginFields,
    }),
  sendScreenClick: ({elementId, chargeType, sharingDevice, v_screen_name, ...fields}: ScreenClick) =>
    sendEvent({
      ...fields,
      event_id: 'v_screen_click',
      timestamp: Date.now(),
      v_service_type: chargeType,
      v_element_id: elementId,
      v_is_sharingdevice: toTrueOrFalse(sharingDevice),
      v_screen_name,
      ...pluginFields,
    }),
  sendFeatureExposure: (fields: Fields & {position_id: string}) =>
    sendEvent({...fields, event_id: 'v_feature_exposure', timestamp: Date.now(), ...pluginFields}),
}
