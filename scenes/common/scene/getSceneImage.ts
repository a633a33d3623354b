import {transformIconKey} from '@app/kits/scene/transformIconKey'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getImageSource, isVelariImage} from '../../core/images'
import {actionMap} from '../device/actionMap'
import type {ActionDisplayItem} from '../device/properties'

/** Returns the image of a scene or an automation, or a house if the image is missing or unknown. */
export const getSceneImage = (picture: string | undefined): RemoteImageSource | undefined =>
  getImageSource(transformIconKey(picture)) ?? getImageSource('smart_mode_home')

/** Returns the small image for a setting of an action. */
export function getActionIcon({key, totalKey, icon, iconIdentifier}: ActionDisplayItem): RemoteImageSource | undefined {
  if (isVelariImage(iconIdentifier)) return getImageSource(iconIdentifier)
  if (icon) return getImageSource(icon)
  if (key === 'show') return getImageSource('smart_icon_transfer')
  return getImageSource(actionMap[totalKey]?.stateIcon)
}
