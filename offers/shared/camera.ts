import {parseString} from '@app/runtime/parse/fields'

/** IDs of a camera in normalized form. Missing ones are empty strings. */
export interface Camera {
  deviceId: string
  channelId: string
  productId: string
}

/** Normalizes a camera's IDs. The host sends the channel as a number or a string, and "-1" if there is no product. */
export function toCamera(raw: unknown): Camera {
  const {deviceId, channelId, productId} = Object(raw) as Record<string, unknown>
  const product = parseString(productId)
  return {
    deviceId: parseString(deviceId),
    channelId: parseString(channelId),
    productId: product === '-1' ? '' : product,
  }
}

export const isSameCamera = (a: Camera, b: Camera): boolean =>
  a.deviceId === b.deviceId && a.channelId === b.channelId && a.productId === b.productId
