import {isAndroid} from '@app/runtime/phone/isAndroid'
import {HostPicture} from '@app/services/ui/HostPicture'

/**
 * A picture that only the host can open, for `FastImage`: Android takes what it needs in a record of its own, an iPhone as the
 * source. The plain address is there for hosts that keep their pictures open.
 */
export function encryptedPicture(uri: string, android: object, iphone: object) {
  if (!HostPicture) return {source: {uri}}
  return isAndroid() ? {cloudSource: android} : {source: iphone}
}
