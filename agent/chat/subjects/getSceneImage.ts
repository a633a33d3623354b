import {transformIconKey} from '@app/kits/scene/transformIconKey'
import {getRemoteSourceUri} from '../../core/getRemoteSourceUri'

/** Returns a scene's image, or an image of a home as the fallback. */
export function getSceneImage(picture = ''): {uri: string} {
  const pictures: Readonly<Record<string, {uri: string}>> = getRemoteSourceUri()
  const name = transformIconKey(picture)
  return (Object.hasOwn(pictures, name) && pictures[name]) || getRemoteSourceUri().smart_mode_home
}
