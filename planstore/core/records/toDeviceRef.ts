import {parseString} from '@app/runtime/parse/fields'
import type {DeviceRef} from '../types'

/**
 * Returns the IDs of the camera that a screen is opened for, as strings. Links and other plug-ins may pass them as
 * numbers or leave them out.
 */
export const toDeviceRef = ({deviceId, channelId, productId}: Partial<Record<keyof DeviceRef, unknown>> = {}) => ({
  deviceId: parseString(deviceId),
  channelId: parseString(channelId),
  productId: parseString(productId),
})
