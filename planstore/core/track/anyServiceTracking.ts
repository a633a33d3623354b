import {track} from '@app/runtime/track'
import {splitEnterFrom} from '@app/services/base/splitEnterFrom'
import {buildInfo} from '../settings/buildInfo'
import type {DeviceRef} from '../types'
import {given} from './flags'

const identity = {rn_version: buildInfo.version, rn_name: buildInfo.name}
type Fields = Record<string, unknown>

/** Here the flag is a word. */
export const sharingFlag = (value: unknown) => (['true', 'false'].includes(String(value)) ? String(value) : undefined)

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

/**
 * The records of what other services have as well: restoring, renewals, ways to pay. Each names its service itself, and what
 * the caller names wins.
 */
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
    track(given({timestamp: Date.now(), event_id: eventId, v_service_type: chargeType, ...identity, ...extraParam})),
  sendLogCommon: (fields: Fields) => track(given({...fields, timestamp: Date.now(), ...identity})),
  sendScreenView: ({chargeType, screenName, enter_from, deviceId, channelId, productId, ...fields}: ScreenView) =>
    track(
      given({
        timestamp: Date.now(),
        event_id: 'v_screen_view',
        v_service_type: chargeType ?? '',
        v_screen_name: screenName ?? '',
        ...splitEnterFrom(enter_from ?? ''),
        device_code: deviceId ?? '',
        channel_id: channelId ?? '0',
        v_product_id: productId ?? '',
        ...fields,
        ...identity,
      }),
    ),
  sendScreenClick: ({elementId, chargeType, sharingDevice, v_screen_name, ...fields}: ScreenClick) =>
    track(
      given({
        ...fields,
        event_id: 'v_screen_click',
        timestamp: Date.now(),
        v_service_type: chargeType,
        v_element_id: elementId,
        v_is_sharingdevice: sharingFlag(sharingDevice),
        v_screen_name,
        ...identity,
      }),
    ),
  sendFeatureExposure: (fields: Fields & {position_id: string}) =>
    track(given({...fields, event_id: 'v_feature_exposure', timestamp: Date.now(), ...identity})),
}
