import {edition} from '@app/runtime/edition/edition'
import {cloudOrigin} from '@app/runtime/request/cloudOrigin'
import {session} from '@app/runtime/session'

/** A picture of the scenes' set on the host of front resources. */
export const kitPicture = (name: string): {uri: string} => ({
  uri: `${cloudOrigin(session.frontResourceHost)}${edition.config.sceneImageFolder[edition.region]}${name}@2x.png`,
})
