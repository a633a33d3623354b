import {edition} from '@app/runtime/edition/edition'
import {cloudOrigin} from '@app/runtime/request/cloudOrigin'
import {session} from '@app/runtime/session'

/** Returns the source of a remote image from the folder of the scene images. */
export const kitPicture = (name: string): {uri: string} => ({
  uri: `${cloudOrigin(session.frontResourceHost)}${edition.config.sceneImageFolder[edition.region]}${name}@2x.png`,
})
