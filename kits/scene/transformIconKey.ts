/** Scene icon names of the mainland edition, mapped to the names of the image files. */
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

/** Returns the image file name for a scene icon, whichever edition its name comes from. */
export function transformIconKey<Key extends string | undefined>(iconKey: Key): Key | string {
  if (!iconKey) return iconKey
  return mainlandNames.get(iconKey) ?? iconKey
}
