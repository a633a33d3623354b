import {text} from '@app/runtime/read/fields'

/** A camera's ids in their one form: what it lacks is empty. */
export interface Camera {
  deviceId: string
  channelId: string
  productId: string
}

/** The host counts channels by number or text, and calls no product "-1". */
export function toCamera(raw: unknown): Camera {
  const {deviceId, channelId, productId} = Object(raw) as Record<string, unknown>
  const product = text(productId)
  return {deviceId: text(deviceId), channelId: text(channelId), productId: product === '-1' ? '' : product}
}

export const sameCamera = (a: Camera, b: Camera): boolean =>
  a.deviceId === b.deviceId && a.channelId === b.channelId && a.productId === b.productId
