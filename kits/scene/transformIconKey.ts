/** Maps the mainland edition's names of scene images to the common ones. */
const mainlandNames = new Map([
  ['home_control_icon_huijia', 'smart_mode_home'],
  ['home_control_icon_lijia', 'smart_mode_away'],
  ['home_control_icon_huike', 'smart_mode_custom_visitor'],
  ['home_control_icon_bufang', 'smart_mode_custom_armed'],
  ['home_control_icon_chefang', 'smart_mode_custom_disarmed'],
  ['home_control_icon_qiye', 'smart_mode_custom_trip'],
  ['home_control_icon_yingyin', 'smart_mode_custom_movie'],
  ['home_control_icon_xiuxian', 'smart_mode_custom_relax'],
  ['home_control_icon_qichuang', 'smart_mode_custom_ring'],
  ['home_control_icon_shuijiao', 'smart_mode_night'],
  ['home_control_icon_kaideng', 'smart_mode_custom_lighton'],
  ['home_control_icon_guandeng', 'smart_mode_custom_lightoff'],
])

/** Returns the common name of a scene image, which is also its file name. */
export const transformIconKey = <P extends string | undefined>(picture: P): P | string =>
  (picture && mainlandNames.get(picture)) || picture
