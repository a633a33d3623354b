import {edition} from '@app/runtime/edition/edition'
import {toOrigin} from '@app/runtime/request/toOrigin'
import {session} from '@app/runtime/session'

/** Returns the source of a remote scene image by its name. */
export const getKitImage = (name: string): {uri: string} => ({
  uri: `${toOrigin(session.frontResourceHost)}${edition.config.sceneImageFolder[edition.region]}${name}@2x.png`,
})
