import {transformIconKey} from '@app/kits/scene/transformIconKey'
import {getRemoteSourceUri} from '../../core/getRemoteSourceUri'

/** Returns a scene's image, or an image of a home as the fallback. */
export function getSceneImage(iconKey = ''): {uri: string} {
  const images: Readonly<Record<string, {uri: string}>> = getRemoteSourceUri()
  const name = transformIconKey(iconKey)
  return (Object.hasOwn(images, name) && images[name]) || getRemoteSourceUri().smart_mode_home
}
