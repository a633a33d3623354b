import {isAndroid} from '@app/runtime/phone/isAndroid'
import {HostImage} from '@app/services/ui/HostImage'

/**
 * Builds the `FastImage` props for an encrypted image, which a native view of the host app decrypts. Without that view,
 * the plain URL is used, which works for hosts that don't encrypt their images.
 */
export function buildEncryptedImageProps(uri: string, androidSource: object, iosSource: object) {
  if (!HostImage) return {source: {uri}}
  return isAndroid() ? {cloudSource: androidSource} : {source: iosSource}
}
