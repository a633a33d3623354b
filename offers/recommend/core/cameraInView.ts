import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {onHostEvent, readPayload, type Subscription} from '@app/runtime/bridge/hostEvents'
import {text} from '@app/runtime/read/fields'

let latest = {time: 0, notice: readPayload({})}

/**
 * Tracks which camera the host switches to. Starts with the script, since a view that is still starting would miss the
 * notice.
 */
export const followCameras = (): Subscription =>
  onHostEvent('ADD_SERVICE_NOTICE', payload => {
    const notice = readPayload(payload)
    if (notice.type === 'AddServiceDeviceChange' && text(notice.deviceId)) latest = {time: Date.now(), notice}
  })

/**
 * Returns the last camera notice received since the host started opening the view. Without one, returns the view's
 * launch parameters.
 */
export const cameraInView = (params: BridgeParams, openedAt = Date.now()): BridgeParams =>
  latest.time >= (Number(params.RNViewStartTime) || openedAt) ? latest.notice : params
