import {track} from '@app/runtime/track'
import {buildInfo} from '../core/buildInfo'

interface OfferRecord {
  /** Milliseconds since the view began to open, or NaN if that time is unknown. */
  recommend_load: number
  rnView_load: number
  request_load: number
  position: string
  type: 'cache' | 'network' | 'default' | 'error' | 'deviceChange' | 'deviceChangeHide'
  errorMessage?: string
  serviceList?: readonly string[] | undefined
  /** IDs of the camera, normalized or as the host sent them. */
  camera: {deviceId?: unknown; channelId?: unknown; productId?: unknown}
}

/** Reports which offers are shown and how long they took to load. Sends nothing if the start time is unknown. */
export function sendNewServiceListRender({errorMessage = '', serviceList, camera, ...load}: OfferRecord): void {
  const isMeasured = load.recommend_load > 0
  if (!isMeasured) return
  const {deviceId, channelId, productId} = camera
  track({
    event_id: 'v_recommend_load',
    timestamp: Date.now(),
    ...load,
    viewType: 'rn',
    errorMessage,
    v_service_type_list: serviceList,
    rn_version: buildInfo.version,
    rn_name: buildInfo.name,
    deviceId,
    channelId,
    productId,
  })
}

/** Load times for events without a measurement. An event whose `recommend_load` is 0 wouldn't be sent. */
export const unmeasuredLoad = {recommend_load: 1, rnView_load: 0, request_load: 0}

/** Reports that a view is shown whose load time isn't measured. */
export const sendViewShown = (position: string, camera: OfferRecord['camera']): void =>
  sendNewServiceListRender({
    ...unmeasuredLoad,
    position,
    type: 'default',
    serviceList: [],
    camera,
  })

/** Reports that a feature was shown to the user. */
export const sendExposure = (fields: object): void =>
  track({event_id: 'a_feature_exposure', timestamp: Date.now(), ...fields})
