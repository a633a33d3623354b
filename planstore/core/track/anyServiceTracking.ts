import {track} from '@app/runtime/track'
import {splitEnterFrom} from '@app/services/base/splitEnterFrom'
import {buildInfo} from '../settings/buildInfo'
import type {DeviceRef} from '../types'
import {omitUndefined} from './flags'

const pluginFields = {rn_version: buildInfo.version, rn_name: buildInfo.name}
type Fields = Record<string, unknown>

/** Formats a flag for events that use "true" and "false" instead of "1" and "0". */
export const toTrueOrFalse = (value: unknown) => (['true', 'false'].includes(String(value)) ? String(value) : undefined)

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
  sendCommonEventLog: ({
    eventId,
    chargeType,
    extraParam,
  }: {
    eventId: string
    chargeType?: string
    extraParam?: Fields
  }) =>
    track(
      omitUndefined({
        timestamp: Date.now(),
        event_id: eventId,
        v_service_type: chargeType,
        ...pluginFields,
        ...extraParam,
      }),
    ),
  sendLogCommon: (fields: Fields) => track(omitUndefined({...fields, timestamp: Date.now(), ...pluginFields})),
  sendScreenView: ({chargeType, screenName, enter_from, deviceId, channelId, productId, ...fields}: ScreenView) =>
    track(
      omitUndefined({
        timestamp: Date.now(),
        event_id: 'v_screen_view',
        v_service_type: chargeType ?? '',
        v_screen_name: screenName ?? '',
        ...splitEnterFrom(enter_from ?? ''),
        device_code: deviceId ?? '',
        channel_id: channelId ?? '0',
        v_product_id: productId ?? '',
        ...fields,
        ...pluginFields,
      }),
    ),
  sendScreenClick: ({elementId, chargeType, sharingDevice, v_screen_name, ...fields}: ScreenClick) =>
    track(
      omitUndefined({
        ...fields,
        event_id: 'v_screen_click',
        timestamp: Date.now(),
        v_service_type: chargeType,
        v_element_id: elementId,
        v_is_sharingdevice: toTrueOrFalse(sharingDevice),
        v_screen_name,
        ...pluginFields,
      }),
    ),
  sendFeatureExposure: (fields: Fields & {position_id: string}) =>
    track(omitUndefined({...fields, event_id: 'v_feature_exposure', timestamp: Date.now(), ...pluginFields})),
}
