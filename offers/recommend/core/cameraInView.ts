import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {onHostEvent, readPayload, type Subscription} from '@app/runtime/bridge/hostEvents'
import {text} from '@app/runtime/read/fields'

let latest = {time: 0, notice: readPayload({})}

/** Hears which camera the app turns to, from the script's start on: a view that still starts would miss it. */
export const followCameras = (): Subscription =>
  onHostEvent('ADD_SERVICE_NOTICE', payload => {
    const notice = readPayload(payload)
    if (notice.type === 'AddServiceDeviceChange' && text(notice.deviceId)) latest = {time: Date.now(), notice}
  })

/** What the app has said of it since it began to open a view; else what that was opened with. */
export const cameraInView = (params: BridgeParams, openedAt = Date.now()): BridgeParams =>
  latest.time >= (Number(params.RNViewStartTime) || openedAt) ? latest.notice : params
