interface ActionMeaning {
  /** Translation key of the name. */
  multiLanKey: string
  /** Image for the setting in this state. */
  stateIcon?: string
  /** Value of the setting, if the user can select it. */
  value?: string
}

interface CodeGroup extends ActionMeaning {
  /** Codes that all have this meaning. In "312600:1", the part after the colon is the event's subtype. */
  codes: string[]
}

const codeGroups: readonly CodeGroup[] = [
  {codes: ['25500'], multiLanKey: 'smart_action_ipc_enable_siren', stateIcon: 'smart_icon_alarm'},
  {codes: ['32000', '312200', '312300', 'videoMotion'], multiLanKey: 'smart_scene_motion_detect'},
  {
    codes: ['32100', '33000', '34500', '304200', '304900', '312000', '312600:0', 'human', '336700'],
    multiLanKey: 'smart_scene_person_detect',
  },
  {codes: ['34600', '312400', 'aiCar', '312600:2'], multiLanKey: 'smart_scene_vehicle_detect'},
  {codes: ['35400', '312100', 'smartDetectAnimal', '312600:1'], multiLanKey: 'smart_scene_pet_detected'},
  {
    codes: ['119300'],
    multiLanKey: 'smart_discover_tab_recommended_home_robot_return',
    stateIcon: 'smart_icon_back_to_charging',
  },
  {
    codes: ['200900'],
    multiLanKey: 'smart_discover_tab_recommended_away_robot_auto_cleaning',
    stateIcon: 'smart_icon_autocelaning',
  },
  {codes: ['303900', 'abAlarmSound'], multiLanKey: 'smart_scene_sound_detect'},
  {codes: ['305000', 'alarmPIR', 'sensorAbnormal', 'pir_alarm'], multiLanKey: 'message_msgtype_alarmpir'},
  {codes: ['311900'], multiLanKey: 'smart_scene_crying_sound_detected'},
  {
    codes: ['motionDetect_on', '14800_on', '108800_on', '110900_on', 'mobileDetect_on'],
    multiLanKey: 'smart_scene_action_motion_detect_on',
    stateIcon: 'smart_icon_motion_n',
  },
  {
    codes: ['motionDetect_off', '14800_off', '108800_off', '110900_off', 'mobileDetect_off'],
    multiLanKey: 'smart_scene_action_motion_detect_off',
    stateIcon: 'smart_icon_motion_off',
  },
  {codes: ['alarmPIR_on', '113500_on'], multiLanKey: 'smart_scene_action_motion_pir_on', stateIcon: 'smart_icon_pir'},
  {
    codes: ['alarmPIR_off', '113500_off'],
    multiLanKey: 'smart_scene_action_motion_pir_off',
    stateIcon: 'smart_icon_pir_off',
  },
  {
    codes: ['closeCamera_on', 'closeCamera_1', '13100_on', '13100_1'],
    multiLanKey: 'smart_scene_action_motion_privacy_on',
    stateIcon: 'smart_icon_yinsi_off',
  },
  {
    codes: ['closeCamera_off', 'closeCamera_0', '13100_off', '13100_0'],
    multiLanKey: 'smart_scene_action_motion_privacy_off',
    stateIcon: 'smart_icon_yinsi',
  },
  {
    codes: ['recordVideo_on', '200600_on'],
    multiLanKey: 'smart_scene_action_recordvideo',
    stateIcon: 'smart_icon_video',
  },
  {
    codes: ['pushRemind_on', '80200_on'],
    multiLanKey: 'smart_scene_action_notification_on',
    stateIcon: 'smart_icon_notification',
  },
  {
    codes: ['pushRemind_off', '80200_off'],
    multiLanKey: 'smart_scene_action_notification_off',
    stateIcon: 'smart_icon_notification_off',
  },
  {codes: ['11900_on', '11900_1'], multiLanKey: 'smart_scene_bulb_turn_on', stateIcon: 'smart_icon_on'},
  {codes: ['11900_off', '11900_0'], multiLanKey: 'smart_scene_bulb_turn_off', stateIcon: 'smart_icon_off'},
  {codes: ['smartDetectPackage', '312600:3'], multiLanKey: 'smart_scene_package_detected'},
  {codes: ['Siren_on', 'ACCRING_on'], multiLanKey: 'smart_scene_action_siren', stateIcon: 'smart_icon_alarm'},
  {codes: ['DND_on'], multiLanKey: 'common_enable', stateIcon: 'smart_icon_mute'},
  {codes: ['DND_off'], multiLanKey: 'device_manager_audio_encode_control_new_ctip', stateIcon: 'smart_icon_disturb'},
  {
    codes: ['FAMILY_ARM_away'],
    multiLanKey: 'smart_scene_recommended_condition_hub_away_mode',
    stateIcon: 'smart_icon_away_mode',
  },
  {
    codes: ['FAMILY_ARM_home'],
    multiLanKey: 'smart_scene_recommended_condition_hub_home_mode',
    stateIcon: 'smart_icon_home_mode',
  },
  {
    codes: ['FAMILY_ARM_disarmed'],
    multiLanKey: 'scene_smart_scene_recommended_scheduled_disarm_hub_action',
    stateIcon: 'smart_icon_disarmed',
  },
  {codes: ['15200_0'], multiLanKey: 'mobile_common_mode_at_home', stateIcon: 'smart_icon_home'},
  {codes: ['15200_1'], multiLanKey: 'mobile_common_mode_leave_home', stateIcon: 'smart_icon_away'},
  {codes: ['15200_2'], multiLanKey: 'mobile_common_mode_disalarm', stateIcon: 'smart_icon_disarmed'},
  {codes: ['callEvent'], multiLanKey: 'smart_scene_doorbell_called'},
  {codes: ['opendoormagnetic'], multiLanKey: 'smart_scene_door_opened'},
  {codes: ['closedoormagnetic'], multiLanKey: 'smart_scene_door_closed'},
  {codes: ['19700_0'], multiLanKey: 'smart_action_ipc_disable_spotlight', stateIcon: 'smart_icon_spotlight_off'},
  {codes: ['19700_1'], multiLanKey: 'smart_action_ipc_enable_spotlight', stateIcon: 'smart_icon_spotlight_on'},
  {codes: ['130400_0'], multiLanKey: 'smart_action_ipc_disable_light', stateIcon: 'smart_icon_off'},
  {codes: ['130400_1'], multiLanKey: 'smart_action_ipc_enable_light', stateIcon: 'smart_icon_on'},
  {codes: ['CloudArmed_on'], multiLanKey: 'smart_recommendation_armed', stateIcon: 'smart_icon_armed'},
  {codes: ['CloudArmed_off'], multiLanKey: 'smart_recommendation_disarmed', stateIcon: 'smart_icon_disarmed'},
  {codes: ['unlock_alarm'], multiLanKey: 'smart_scene_condition_door_open'},
  {codes: ['lock_alarm'], multiLanKey: 'smart_scene_condition_door_close'},
  {codes: ['temper_alarm'], multiLanKey: 'smart_scene_condition_device_remove'},
  {codes: ['watersensor_alarm'], multiLanKey: 'smart_scene_condition_flood_alarm'},
  {codes: ['sos_alarm'], multiLanKey: 'smart_scene_condition_emergency_button'},
  {codes: ['smoke_alarm'], multiLanKey: 'smart_scene_condition_smoke_alarm'},
  {codes: ['gas_alarm'], multiLanKey: 'smart_scene_condition_gas_alarm'},
  {codes: ['tempe_current', '16000'], multiLanKey: 'device_middle_page_temperature'},
  {codes: ['humidity_current', '16100'], multiLanKey: 'device_middle_page_humidity'},
  {codes: ['16300_0'], multiLanKey: 'smart_scene_settings_device_status_door_closed'},
  {codes: ['16300_1'], multiLanKey: 'smart_scene_settings_device_status_door_open'},
  {codes: ['automationEnable_1'], multiLanKey: 'common_enable', stateIcon: 'smart_icon_auto', value: '1'},
  {
    codes: ['automationEnable_0'],
    multiLanKey: 'device_manager_audio_encode_control_new_ctip',
    stateIcon: 'smart_icon_auto',
    value: '0',
  },
  {codes: ['menualEnable_1'], multiLanKey: 'smart_select_action_manual_scene_execute', stateIcon: 'smart_icon_manual'},
]

/**
 * Names and images for the codes of devices and scenes: events ("32000"), states ("16300_1") and settings ("13100_on").
 * Used where the server gives no description.
 */
export const actionMap: Readonly<Record<string, ActionMeaning | undefined>> = buildActionMap()

function buildActionMap() {
  const meanings: Record<string, ActionMeaning> = {}
  for (const {codes, ...meaning} of codeGroups) {
    for (const code of codes) meanings[code] = meaning
  }
  return meanings
}
