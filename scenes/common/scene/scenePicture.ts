import {transformIconKey} from '@app/kits/scene/transformIconKey'
import type {PictureSource} from '@app/runtime/remotePictures'
import {isVelariPicture, pictureOf} from '../../core/pictures'
import {actionMap} from '../device/actionMap'
import type {ActionSetting} from '../device/properties'

/** Returns the image of a scene or an automation, or a house if the image is missing or unknown. */
export const scenePicture = (picture: string | undefined): PictureSource | undefined =>
  pictureOf(transformIconKey(picture)) ?? pictureOf('smart_mode_home')

/** Returns the small image for a setting of an action. */
export function actionPicture({key, totalKey, icon, iconIdentifier}: ActionSetting): PictureSource | undefined {
  if (isVelariPicture(iconIdentifier)) return pictureOf(iconIdentifier)
  return pictureOf(icon || (key === 'show' ? 'smart_icon_transfer' : actionMap[totalKey]?.stateIcon))
}
