import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {onHostEvent, parseHostPayload, type Subscription} from '@app/runtime/bridge/hostEvents'
import {parseString} from '@app/runtime/parse/fields'

/** Last notice that the host has switched to another camera, and when it arrived. */
let latest: {time: number; notice: BridgeParams} | undefined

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
export function getCurrentCameraParams(params: BridgeParams, openedAt = Date.now()): BridgeParams {
  const startTime = Number(params.RNViewStartTime) || openedAt
  return latest && latest.time >= startTime ? latest.notice : params
}
