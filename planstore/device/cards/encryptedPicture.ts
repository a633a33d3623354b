import {isAndroid} from '@app/runtime/phone/isAndroid'

/**
 * A picture that only the host can open, for `FastImage`: Android takes what it needs in a record of its own, an iPhone with
 * the address. The plain address is there for hosts that keep their pictures open.
 */
export const encryptedPicture = (uri: string, android: object, iphone: object) =>
  isAndroid() ? {source: {uri}, cloudSource: android} : {source: {uri, ...iphone}}
