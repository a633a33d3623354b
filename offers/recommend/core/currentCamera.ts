import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {onHostEvent, parseHostPayload, type Subscription} from '@app/runtime/bridge/hostEvents'
import {parseString} from '@app/runtime/parse/fields'

let latest = {time: 0, notice: parseHostPayload({})}

/**
 * Tracks which camera the host switches to. Call this when the plug-in is loaded, since a view that is still starting
 * would miss the notice.
 */
export const watchCameraChanges = (): Subscription =>
  onHostEvent('ADD_SERVICE_NOTICE', payload => {
    const notice = parseHostPayload(payload)
    if (notice.type === 'AddServiceDeviceChange' && parseString(notice.deviceId)) latest = {time: Date.now(), notice}
  })

/**
 * Returns the last camera notice since the host began to open the view, or the view's launch parameters if there was
 * none.
 */
export const getCurrentCameraParams = (params: BridgeParams, openedAt = Date.now()): BridgeParams =>
  latest.time >= (Number(params.RNViewStartTime) || openedAt) ? latest.notice : params
