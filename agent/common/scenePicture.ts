import {getRemoteSourceUri, type PictureName} from '../core/getRemoteSourceUri'

/** Pictures of scenes under the names that the home page gives them. */
const names: Record<string, PictureName> = {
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

/** The picture of a scene; one of a home for those that have none. */
export function scenePicture(picture = ''): {uri: string} {
  const pictures: Readonly<Record<string, {uri: string}>> = getRemoteSourceUri()
  const name = Object.hasOwn(names, picture) ? (names[picture] ?? '') : picture
  return (Object.hasOwn(pictures, name) && pictures[name]) || getRemoteSourceUri().smart_mode_home
}
