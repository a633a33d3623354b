import {transformIconKey} from '@app/kits/scene/transformIconKey'
import {findImage, getRemoteSourceUri} from '../../core/getRemoteSourceUri'

/** Returns a scene's image, or an image of a home as the fallback. */
export function getSceneImage(iconKey = ''): {uri: string} {
  const image = findImage(transformIconKey(iconKey))
  return image ?? getRemoteSourceUri('smart_mode_home')
}
