import {transformIconKey} from '@app/kits/scene/transformIconKey'
import {isMainland} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'

const shared = [
  'smart_mode_away_camera',
  'smart_mode_home_mode',
  'smart_mode_people_record',
  'smart_mode_close_light',
  'smart_mode_disarm_mode',
  'smart_mode_arm_mode',
  'smart_mode_door_sensor_recording',
  'smart_mode_bulb_on',
  'smart_mode_sleep',
]

const mainland = [
  'home_control_icon_huijia',
  'home_control_icon_lijia',
  'home_control_icon_shuijiao',
  'home_control_icon_xiuxian',
  'smart_mode_time',
  'home_control_icon_kaideng',
  'home_control_icon_guandeng',
  'smart_mode_custom_music',
  'smart_mode_custom_run',
  'home_control_icon_yingyin',
  'home_control_icon_bufang',
  'home_control_icon_chefang',
  'home_control_icon_qiye',
  'smart_mode_custom_sunshine',
  'home_control_icon_huike',
  'smart_mode_device',
  'smart_mode_location',
  'smart_mode_location_away',
  'home_control_icon_qichuang',
  'smart_mode_weatherchanges',
]

const international = [
  'smart_mode_home',
  'smart_mode_away',
  'smart_mode_night',
  'smart_mode_custom_relax',
  'smart_mode_time',
  'smart_mode_custom_lighton',
  'smart_mode_custom_lightoff',
  'smart_mode_custom_music',
  'smart_mode_custom_run',
  'smart_mode_custom_movie',
  'smart_mode_custom_armed',
  'smart_mode_custom_disarmed',
  'smart_mode_custom_trip',
  'smart_mode_custom_sunshine',
  'smart_mode_custom_visitor',
  'smart_mode_device',
  'smart_mode_location',
  'smart_mode_location_away',
  'smart_mode_custom_ring',
  'smart_mode_weatherchanges',
]

/** Returns the names of all images that a scene can have in this edition. */
export const getSceneImageNames = (): string[] => [...(isMainland() ? mainland : international), ...shared]

/** Translation keys of the accessibility labels, by the image's name in the international edition. */
const labelKeys: Record<string, string> = {
  smart_mode_home: 'smart_scene_home',
  smart_mode_away: 'mobile_common_leave_home',
  smart_mode_night: 'smart_scene_goodnight',
  smart_mode_custom_relax: 'smart_scene_picture_relaxing',
  smart_mode_time: 'smart_scene_main_trig_by_schedule',
  smart_mode_custom_lighton: 'smart_discover_tab_recommended_home_turn_on_lights',
  smart_mode_custom_lightoff: 'smart_discover_tab_recommended_away_turn_off_lights',
  smart_mode_custom_music: 'smart_scene_picture_music',
  smart_mode_custom_run: 'smart_scene_picture_sports',
  smart_mode_custom_movie: 'smart_scene_picture_movie',
  smart_mode_custom_armed: 'smart_recommendation_armed',
  smart_mode_custom_disarmed: 'smart_recommendation_disarmed',
  smart_mode_custom_trip: 'smart_scene_holiday',
  smart_mode_custom_sunshine: 'homepage_weather_clear_sky',
  smart_mode_custom_visitor: 'smart_scene_visitor',
  smart_mode_device: 'smart_scene_device_action',
  smart_mode_location: 'smart_scene_main_trig_by_arrive_somewhere',
  smart_mode_location_away: 'smart_scene_main_trig_by_leave_somewhere',
  smart_mode_custom_ring: 'smart_scene_picture_alarm_clock',
  smart_mode_weatherchanges: 'smart_scene_add_conditions_weather_change',
  smart_mode_away_camera: 'smart_scene_recommended_left_home_enable_device_title',
  smart_mode_home_mode: 'smart_scene_recommended_arrive_home_disable_device_title',
  smart_mode_people_record: 'smart_scene_recommended_human_detected_record_video_title',
  smart_mode_close_light: 'smart_discover_tab_recommended_turn_off_light',
  smart_mode_disarm_mode: 'automations_recommended_remanual_disarmed_mode',
  smart_mode_arm_mode: 'automations_recommended_remanual_armed_mode',
  smart_mode_door_sensor_recording: 'smart_scene_recommended_door_open_record_video_title',
  smart_mode_bulb_on: 'smart_scene_recommended_human_detected_turn_on_lights_title',
  smart_mode_sleep: 'smart_discover_tab_recommended_sleeping',
}

/** Returns the accessibility label of an image. */
export const getImageLabel = (picture: string): string => t(labelKeys[transformIconKey(picture)] ?? 'smart_scene_icon')
