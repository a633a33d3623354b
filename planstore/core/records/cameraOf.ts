import {text} from '@app/runtime/read/fields'
import type {DeviceRef} from '../types'

/** The camera that a page is opened for: links and other plug-ins name it by texts or numbers, and may leave any out. */
export const cameraOf = ({deviceId, channelId, productId}: {[Field in keyof DeviceRef]?: unknown} = {}) => ({
  deviceId: text(deviceId),
  channelId: text(channelId),
  productId: text(productId),
})
