export interface RecommendType {
  local_nameKey: string
  local_descKey: string
  /** Image of a scene created from the template. */
  local_iconKey: string
  local_bgImageKey: string
  local_bgColor: string
  /**
   * Color of the title, the description and the back arrow while the header is transparent. It also determines the
   * status bar style.
   */
  local_backIconColor: '#fff' | '#FFFFFF' | '#2C2C2C'
}

/** Appearance of the server's scene templates, by type. Templates of other types aren't offered. */
export const RecommendSceneSupportType: Readonly<Record<string, RecommendType | undefined>> = {
  3: {
    local_nameKey: 'smart_discover_tab_recommended_turn_off_light',
    local_descKey: 'smart_scene_recommended_tap_turn_on_lights_tips',
    local_iconKey: 'smart_mode_close_light',
    local_bgImageKey: 'smart_scenes_bg_bulb_turn_off',
    local_bgColor: '#4648C5',
    local_backIconColor: '#fff',
  },
  5: {
    local_nameKey: 'smart_discover_tab_recommended_sleeping',
    local_descKey: 'smart_scene_recommended_tap_turn_on_devices_tips',
    local_iconKey: 'smart_mode_sleep',
    local_bgImageKey: 'smart_scenes_bg_oneKey_close_all_devices',
    local_bgColor: '#183170',
    local_backIconColor: '#fff',
  },
  8: {
    local_nameKey: 'smart_scene_recommended_arrive_home_disable_device_title',
    local_descKey: 'smart_scene_recommended_arrive_home_disable_device_tips',
    local_iconKey: 'smart_mode_home_mode',
    local_bgImageKey: 'smart_scenes_bg_home_mode',
    local_bgColor: '#C2D2F8',
    local_backIconColor: '#2C2C2C',
  },
  9: {
    local_nameKey: 'smart_scene_recommended_left_home_enable_device_title',
    local_descKey: 'smart_scene_recommended_left_home_enable_device_tips',
    local_iconKey: 'smart_mode_away_camera',
    local_bgImageKey: 'smart_scenes_bg_door_away_mode',
    local_bgColor: '#8CDAEB',
    local_backIconColor: '#2C2C2C',
  },
  10: {
    local_nameKey: 'smart_scene_recommended_door_open_record_video_title',
    local_descKey: 'smart_scene_recommended_door_open_record_video_tips',
    local_iconKey: 'smart_mode_door_sensor_recording',
    local_bgImageKey: 'smart_scenes_bg_door_sensor_recording',
    local_bgColor: '#8160B7',
    local_backIconColor: '#fff',
  },
  11: {
    local_nameKey: 'smart_scene_recommended_human_detected_record_video_title',
    local_descKey: 'smart_scene_recommended_human_detected_record_video_tips',
    local_iconKey: 'smart_mode_people_record',
    local_bgImageKey: 'smart_scenes_bg_pir_recording',
    local_bgColor: '#69A9C9',
    local_backIconColor: '#fff',
  },
  12: {
    local_nameKey: 'smart_scene_recommended_human_detected_turn_on_lights_title',
    local_descKey: 'smart_scene_recommended_human_detected_turn_on_lights_tips',
    local_iconKey: 'smart_mode_bulb_on',
    local_bgImageKey: 'smart_scenes_bg_bulb_on',
    local_bgColor: '#4648C5',
    local_backIconColor: '#fff',
  },
  13: {
    local_nameKey: 'scene_smart_scene_recommended_disable_privacy_mode',
    local_descKey: 'scene_smart_scene_recommended_disable_privacy_mode_tips',
    local_iconKey: 'smart_mode_custom_ring',
    local_bgImageKey: 'smart_scenes_bg_time_end_privacy_mode',
    local_bgColor: '#85E1F5',
    local_backIconColor: '#2C2C2C',
  },
  14: {
    local_nameKey: 'scene_smart_scene_recommended_enable_privacy_mode',
    local_descKey: 'scene_smart_scene_recommended_enable_privacy_mode_tips',
    local_iconKey: 'smart_mode_custom_ring',
    local_bgImageKey: 'smart_scenes_bg_time_privacy_mode',
    local_bgColor: '#595CF4',
    local_backIconColor: '#FFFFFF',
  },
  15: {
    local_nameKey: 'scene_smart_scene_recommended_scheduled_arm',
    local_descKey: 'scene_smart_scene_recommended_scheduled_arm_tips',
    local_iconKey: 'smart_mode_custom_ring',
    local_bgImageKey: 'smart_scenes_bg_time_scheduled_arm',
    local_bgColor: '#85E1F5',
    local_backIconColor: '#2C2C2C',
  },
  16: {
    local_nameKey: 'scene_smart_scene_recommended_scheduled_disarm',
    local_descKey: 'scene_smart_scene_recommended_scheduled_disarm_tips',
    local_iconKey: 'smart_mode_custom_ring',
    local_bgImageKey: 'smart_scenes_bg_time_scheduled_disarm',
    local_bgColor: '#595CF4',
    local_backIconColor: '#FFFFFF',
  },
  17: {
    local_nameKey: 'automations_recommended_remanual_armed_mode',
    local_descKey: 'automations_recommended_remanual_armed_mode_tips',
    local_iconKey: 'smart_mode_arm_mode',
    local_bgImageKey: 'smart_scenes_bg_arm',
    local_bgColor: '#4648C5',
    local_backIconColor: '#FFFFFF',
  },
  18: {
    local_nameKey: 'automations_recommended_remanual_disarmed_mode',
    local_descKey: 'automations_recommended_remanual_disarmed_mode_tips',
    local_iconKey: 'smart_mode_disarm_mode',
    local_bgImageKey: 'smart_scenes_bg_disarm',
    local_bgColor: '#C2D2F8',
    local_backIconColor: '#2C2C2C',
  },
  19: {
    local_nameKey: 'scene_smart_scene_recommended_scheduled_arm',
    local_descKey: 'scene_smart_scene_recommended_scheduled_arm_tips_overseas',
    local_iconKey: 'smart_mode_custom_ring',
    local_bgImageKey: 'smart_scenes_bg_time_scheduled_arm',
    local_bgColor: '#85E1F5',
    local_backIconColor: '#2C2C2C',
  },
  20: {
    local_nameKey: 'scene_smart_scene_recommended_scheduled_disarm',
    local_descKey: 'scene_smart_scene_recommended_scheduled_disarm_tips_overseas',
    local_iconKey: 'smart_mode_custom_ring',
    local_bgImageKey: 'smart_scenes_bg_time_scheduled_disarm',
    local_bgColor: '#595CF4',
    local_backIconColor: '#FFFFFF',
  },
  21: {
    local_nameKey: 'automations_recommended_remanual_armed_mode',
    local_descKey: 'automations_recommended_remanual_armed_mode_tips_overseas',
    local_iconKey: 'smart_mode_arm_mode',
    local_bgImageKey: 'smart_scenes_bg_arm',
    local_bgColor: '#4648C5',
    local_backIconColor: '#FFFFFF',
  },
  22: {
    local_nameKey: 'automations_recommended_remanual_disarmed_mode',
    local_descKey: 'automations_recommended_remanual_disarmed_mode_tips_overseas',
    local_iconKey: 'smart_mode_disarm_mode',
    local_bgImageKey: 'smart_scenes_bg_disarm',
    local_bgColor: '#C2D2F8',
    local_backIconColor: '#2C2C2C',
  },
}

export interface RecommendConditionType {
  conditionType: number
  local_conditionNameKey: string
  local_iconKey: string
}

/** Conditions that can start a template's automation, by type. */
export const AllConditionTypes: Readonly<Record<string, RecommendConditionType | undefined>> = {
  1: {
    conditionType: 1,
    local_conditionNameKey: 'smart_scene_recommended_condition_hub_home_mode',
    local_iconKey: 'smart_recommend_icon_at_home',
  },
  2: {
    conditionType: 2,
    local_conditionNameKey: 'smart_scene_recommended_condition_hub_away_mode',
    local_iconKey: 'smart_recommend_icon_leave_home',
  },
  3: {
    conditionType: 3,
    local_conditionNameKey: 'smart_scene_recommended_condition_door_open',
    local_iconKey: 'smart_recommend_icon_doors_open',
  },
  4: {
    conditionType: 4,
    local_conditionNameKey: 'smart_scene_recommended_human_detected_record_video_title',
    local_iconKey: 'smart_recommend_icon_people_come',
  },
  5: {
    conditionType: 5,
    local_conditionNameKey: 'smart_scene_add_schedule',
    local_iconKey: 'smart_recommend_icon_clock',
  },
}

export interface RecommendActionType {
  actionType: number
  local_actionNameKey: string
  local_iconKey: string
}

/** Actions that a template can contain, by type. Types 22 and 23 act on the home itself, not on devices. */
export const AllActionTypes: Readonly<Record<string, RecommendActionType | undefined>> = {
  1: {
    actionType: 1,
    local_actionNameKey: 'smart_discover_tab_recommended_home_turn_on_lights',
    local_iconKey: 'smart_recommend_icon_open_light',
  },
  2: {
    actionType: 2,
    local_actionNameKey: 'smart_discover_tab_recommended_away_turn_off_lights',
    local_iconKey: 'smart_recommend_icon_close_light',
  },
  3: {
    actionType: 3,
    local_actionNameKey: 'smart_discover_tab_recommended_home_turn_on_power',
    local_iconKey: 'smart_recommend_icon_switch_on_on',
  },
  4: {
    actionType: 4,
    local_actionNameKey: 'smart_discover_tab_recommended_away_turn_off_power',
    local_iconKey: 'smart_recommend_icon_switch_on_off',
  },
  5: {
    actionType: 5,
    local_actionNameKey: 'smart_discover_tab_recommended_home_robot_return',
    local_iconKey: 'smart_recommend_icon_list_recharging',
  },
  6: {
    actionType: 6,
    local_actionNameKey: 'smart_discover_tab_recommended_away_robot_auto_cleaning',
    local_iconKey: 'smart_recommend_icon_list_auto_cleaning',
  },
  7: {
    actionType: 7,
    local_actionNameKey: 'device_manager_instant_dis_alarm',
    local_iconKey: 'smart_recommend_icon_list_tv_disarmed',
  },
  8: {
    actionType: 8,
    local_actionNameKey: 'intelligence_one_click_deployment',
    local_iconKey: 'smart_recommend_icon_list_armed',
  },
  9: {
    actionType: 9,
    local_actionNameKey: 'smart_discover_tab_recommended_viewing_turn_on_tv',
    local_iconKey: 'smart_recommend_icon_list_tv_on',
  },
  10: {
    actionType: 10,
    local_actionNameKey: 'smart_discover_tab_recommended_sleeping_turn_off_tv',
    local_iconKey: 'smart_recommend_icon_list_tv_off',
  },
  11: {
    actionType: 11,
    local_actionNameKey: 'smart_discover_tab_recommended_sleeping_turn_off_ac',
    local_iconKey: 'smart_recommend_icon_device_contactor',
  },
  12: {
    actionType: 12,
    local_actionNameKey: 'smart_scene_enable_off_duty_detection',
    local_iconKey: 'smart_icon_wuren_alarm',
  },
  13: {
    actionType: 13,
    local_actionNameKey: 'smart_scene_enable_fall_detection',
    local_iconKey: 'smart_icon_fall_alarm',
  },
  14: {
    actionType: 14,
    local_actionNameKey: 'smart_scene_enable_crying_detection',
    local_iconKey: 'smart_icon_cry_alarm',
  },
  15: {
    actionType: 15,
    local_actionNameKey: 'smart_scene_action_motion_privacy_on',
    local_iconKey: 'smart_recommend_icon_disable_privacy_mode',
  },
  16: {
    actionType: 16,
    local_actionNameKey: 'smart_scene_action_motion_privacy_off',
    local_iconKey: 'smart_recommend_icon_enable_privacy_mode',
  },
  17: {
    actionType: 17,
    local_actionNameKey: 'smart_scene_action_recordvideo',
    local_iconKey: 'smart_recommend_icon_record_video',
  },
  18: {
    actionType: 18,
    local_actionNameKey: 'smart_scene_disable_in_app_message',
    local_iconKey: 'smart_recommend_icon_notification_off',
  },
  19: {
    actionType: 19,
    local_actionNameKey: 'smart_scene_enable_in_app_message',
    local_iconKey: 'smart_recommend_icon_notification',
  },
  20: {
    actionType: 20,
    local_actionNameKey: 'scene_smart_scene_recommended_scheduled_disarm_hub_action',
    local_iconKey: 'smart_recommend_icon_at_home',
  },
  21: {
    actionType: 21,
    local_actionNameKey: 'scene_smart_scene_recommended_scheduled_arm_hub_action',
    local_iconKey: 'smart_recommend_icon_leave_home',
  },
  22: {
    actionType: 22,
    local_actionNameKey: 'scene_smart_scene_recommended_scheduled_arm_hub_action',
    local_iconKey: 'smart_recommend_icon_away_mode',
  },
  23: {
    actionType: 23,
    local_actionNameKey: 'scene_smart_scene_recommended_scheduled_disarm_hub_action',
    local_iconKey: 'smart_recommend_icon_disarmed_mode',
  },
}
