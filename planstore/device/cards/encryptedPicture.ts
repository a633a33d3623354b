import {isAndroid} from '@app/runtime/phone/isAndroid'
import {HostPicture} from '@app/services/ui/HostPicture'

/**
 * Builds the `FastImage` props for an image that only the host can decrypt. Android takes the decryption data in a prop
 * of its own, iOS in the source. Without a native view for such images, the plain URL is used, which works for hosts
 * that don't encrypt them.
 */
export function encryptedPicture(uri: string, android: object, iphone: object) {
  if (!HostPicture) return {source: {uri}}
  return isAndroid() ? {cloudSource: android} : {source: iphone}
}
