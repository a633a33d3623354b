import {transformIconKey} from '@app/kits/scene/transformIconKey'
import type {PictureSource} from '@app/runtime/remotePictures'
import {isVelariPicture, pictureOf} from '../../core/pictures'
import {actionMap} from '../device/actionMap'
import type {ActionSetting} from '../device/properties'

/** The picture of a scene or an automation. One that is missing or unknown shows a house. */
export const scenePicture = (picture: string | undefined): PictureSource | undefined =>
  pictureOf(transformIconKey(picture)) ?? pictureOf('smart_mode_home')

/** The small picture of one setting of an action. */
export function actionPicture({key, totalKey, icon, iconIdentifier}: ActionSetting): PictureSource | undefined {
  if (isVelariPicture(iconIdentifier)) return pictureOf(iconIdentifier)
  return pictureOf(icon || (key === 'show' ? 'smart_icon_transfer' : actionMap[totalKey]?.stateIcon))
}
