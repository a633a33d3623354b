import {edition} from '@app/runtime/edition/edition'
import {getRemoteImage, type RemoteImageSource} from '@app/runtime/remoteImages'

/** Returns the source of a remote scene image by its name. */
export const getKitImage = (name: string): RemoteImageSource =>
  getRemoteImage(`${edition.config.sceneImageFolder[edition.region]}${name}@2x.png`)
