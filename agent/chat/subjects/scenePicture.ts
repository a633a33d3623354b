import {transformIconKey} from '@app/kits/scene/transformIconKey'
import {getRemoteSourceUri} from '../../core/getRemoteSourceUri'

/** The picture of a scene; one of a home for those that have none. */
export function scenePicture(picture = ''): {uri: string} {
  const pictures: Readonly<Record<string, {uri: string}>> = getRemoteSourceUri()
  const name = transformIconKey(picture)
  return (Object.hasOwn(pictures, name) && pictures[name]) || getRemoteSourceUri().smart_mode_home
}
