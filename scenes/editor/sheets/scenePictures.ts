import {isMainland} from '@app/runtime/edition'

const words = (text: string) => text.trim().split(/\s+/)

const shared = words(`
  smart_mode_away_camera smart_mode_home_mode smart_mode_people_record smart_mode_close_light smart_mode_disarm_mode
  smart_mode_arm_mode smart_mode_door_sensor_recording smart_mode_bulb_on smart_mode_sleep`)

const mainland = words(`
  home_control_icon_huijia home_control_icon_lijia home_control_icon_shuijiao home_control_icon_xiuxian smart_mode_time
  home_control_icon_kaideng home_control_icon_guandeng smart_mode_custom_music smart_mode_custom_run home_control_icon_yingyin
  home_control_icon_bufang home_control_icon_chefang home_control_icon_qiye smart_mode_custom_sunshine home_control_icon_huike
  smart_mode_device smart_mode_location smart_mode_location_away home_control_icon_qichuang smart_mode_weatherchanges`)

const elsewhere = words(`
  smart_mode_home smart_mode_away smart_mode_night smart_mode_custom_relax smart_mode_time
  smart_mode_custom_lighton smart_mode_custom_lightoff smart_mode_custom_music smart_mode_custom_run smart_mode_custom_movie
  smart_mode_custom_armed smart_mode_custom_disarmed smart_mode_custom_trip smart_mode_custom_sunshine smart_mode_custom_visitor
  smart_mode_device smart_mode_location smart_mode_location_away smart_mode_custom_ring smart_mode_weatherchanges`)

/** The pictures that a scene can have, five a row, under the names that the edition stores. */
export const scenePictures = (): string[] => [...(isMainland() ? mainland : elsewhere), ...shared]
