import {edition} from '@app/runtime/edition'
import {session} from '@app/runtime/session'

/** A picture of the scenes' set on the host of front resources. */
export function kitPicture(name: string): {uri: string} {
  const host = session.frontResourceHost
  const origin = /^https?:\/\//.test(host) ? host : `https://${host}`
  return {uri: `${origin}${edition.config.sceneImageFolder}${name}@2x.png`}
}
