import {isVelariPicture, type PictureSource, pictureOf} from '../core/pictures'
import {actionMap} from './actionMap'
import type {ActionSetting} from './properties'

/** What the mainland edition calls the pictures. */
const mainlandNames: Record<string, string> = {
  home_control_icon_huijia: 'smart_mode_home',
  home_control_icon_lijia: 'smart_mode_away',
  home_control_icon_huike: 'smart_mode_custom_visitor',
  home_control_icon_bufang: 'smart_mode_custom_armed',
  home_control_icon_chefang: 'smart_mode_custom_disarmed',
  home_control_icon_qiye: 'smart_mode_custom_trip',
  home_control_icon_yingyin: 'smart_mode_custom_movie',
  home_control_icon_xiuxian: 'smart_mode_custom_relax',
  home_control_icon_qichuang: 'smart_mode_custom_ring',
  home_control_icon_shuijiao: 'smart_mode_night',
  home_control_icon_kaideng: 'smart_mode_custom_lighton',
  home_control_icon_guandeng: 'smart_mode_custom_lightoff',
}

export const transformIconKey = <P extends string | undefined>(picture: P): P | string =>
  (picture && mainlandNames[picture]) || picture

/** The picture of a scene or an automation. One that is missing or unknown shows a house. */
export const scenePicture = (picture: string | undefined): PictureSource | undefined =>
  pictureOf(transformIconKey(picture)) ?? pictureOf('smart_mode_home')

/** The small picture of one setting of an action. */
export function actionPicture({key, totalKey, icon, iconIdentifier}: ActionSetting): PictureSource | undefined {
  if (isVelariPicture(iconIdentifier)) return pictureOf(iconIdentifier)
  return pictureOf(icon || (key === 'show' ? 'smart_icon_transfer' : actionMap[totalKey]?.stateIcon))
}
