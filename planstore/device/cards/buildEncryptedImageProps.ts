import {isAndroid} from '@app/runtime/phone/isAndroid'
import {HostImage} from '@app/services/ui/HostImage'

interface EncryptedImage {
  url: string
  /** Fields that tell the native view where the image is. */
  location: {uri: string} | {sequenceUrls: string[]}
  /** Fields that the native view needs to decrypt the image. */
  decryption: object
}

/**
 * Builds the `FastImage` props for an encrypted image, which a native view of the host app decrypts. Without that view,
 * the plain URL is used, which works for hosts that don't encrypt their images.
 */
export function buildEncryptedImageProps({url, location, decryption}: EncryptedImage) {
  if (!HostImage) return {source: {uri: url}}
  if (isAndroid()) return {cloudSource: {...location, ...decryption}}
  return {source: {...location, deCode: decryption}}
}
