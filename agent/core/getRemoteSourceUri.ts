import {isMainland} from '@app/runtime/edition/edition'
import {
  createRemoteImages,
  getPluginImageFolder,
  type NameIn,
  type RemoteImageSource,
  type RemoteImages,
} from '@app/runtime/remoteImages'
import {agentBundleConfig} from './config'

const agentImages = `
  nav_back common_icon_nextarrow common_popover_cancel mobile_common_defaultpic
  video_video_windows_btn_play_center video_video_windows_btn_lreplay_l_n common_listicon_empty ai_btn_click_light
  ai_btn_click_dark ai_icon_useful_h ai_icon_useful_n ai_icon_useless_h ai_icon_useless_n home_icon_playall
  home_btn_bigmode_refresh ai_device_share ai_NewChat common_listicon_attention common_listicon_ok icon_file_pdf
  icon_file_doc icon_file_docx icon_file_xls icon_file_xlsx icon_file_ppt icon_file_pptx icon_file_txt
  icon_file_unknow icon_file_zip icon_file_rar icon_service_file_download ai_agent_icon_smart_commended
  agent_recommended_card_pic_update agent_security_guarder_banner_dark agent_security_guarder_banner_light
  agent_security_guarder_icon_none_of_these agent_security_guarder_icon_recommended_today_a
  agent_security_guarder_icon_recommended_today_b agent_security_guarder_icon_recommended_today_c
  agent_security_guarder_icon_recommended_today_d agent_security_guarder_icon_recommended_today_e
` as const

const chatImages = `
  common_popover_empty ai_assistant_btn_switch_speak ai_assistant_btn_input_send ai_assistant_btn_switch_keyboard
  ai_assistant_helo_star ai_assistant_helo_p_ball ai_assistant_helo_b_ball ai_assistant_helo_g_ball
  ai_assistant_helo_bl_ball ai_assistant_btn_switch_keyboard_dark ai_assistant_btn_switch_speak_dark
  ai_assistant_bg_voic_cancel ai_assistant_btn_voice_in ai_assistant_btn_voice_cancel common_pic_nodevice
  ai_assistant_btn_switch_cancel_speak_n ai_assistant_btn_switch_cancel_speak_n_dark
  ai_assistant_btn_switch_speak_en ai_assistant_btn_switch_speak_en_dark ai_assistant_btn_switch_send
  ai_assistant_btn_switch_send_dark ai_assistant_btn_switch_cancel_speak_red
  ai_assistant_btn_switch_cancel_speak_red_dark ai_agent_btn_smart_create ai_agent_icon_smart_butler_s
  ai_agent_icon_smart_butler ai_agent_icon_smart_commended_s ai_agent_smart_commended
  ai_agent_icon_smart_customer_service_s ai_agent_icon_smart_customer_service ai_agent_icon_smart_search_s
  ai_agent_icon_smart_search ai_agent_icon_smart_secne ai_agent_label_new ai_agent_icon_recommended_pic_light_new
  ai_agent_icon_recommended_pic_dark_new ai_agent_icon_smart_abnormal_s ai_agent_icon_smart_abnormal
  ai_agent_icon_smart_smart_home_s ai_agent_pic_none_smart_butler_dark ai_agent_pic_none_smart_butler_light
  agent_talking_icon_thinking ai_agent_icon_smart_account ai_agent_icon_smart_common_functions
  ai_agent_icon_smart_account_s ai_agent_icon_smart_common_function_s agent_icon_device_abnormal_low_battery
  agent_icon_device_abnormal_offline agent_icon_device_abnormal_sd_error agent_icon_device_update_available
  agent_welcome_icon_abnormal_icon agent_welcome_icon_recommended_icon agent_welcome_icon_update_icon
` as const

const chatPhotos = `
  ai_assistant_bg_dalog ai_assistant_bg_dalog_dark
` as const

const chatAnimations = `
  voiceBottomBG cancelVoice randomVoice
` as const

const sceneImages = `
  smart_mode_home smart_mode_away smart_mode_night smart_mode_custom_relax smart_mode_time
  smart_mode_custom_lighton smart_mode_custom_lightoff smart_mode_custom_music smart_mode_custom_run
  smart_mode_custom_movie smart_mode_custom_armed smart_mode_custom_disarmed smart_mode_custom_trip
  smart_mode_custom_sunshine smart_mode_custom_visitor smart_mode_device smart_mode_location
  smart_mode_location_away smart_mode_custom_ring smart_mode_weatherchanges smart_mode_away_camera
  smart_mode_home_mode smart_mode_people_record smart_mode_close_light smart_mode_disarm_mode smart_mode_arm_mode
  smart_mode_door_sensor_recording smart_mode_bulb_on smart_mode_sleep
` as const

const {moduleKey, resourcePath} = agentBundleConfig
const getAgentImageFolder = () => getPluginImageFolder(moduleKey, resourcePath)
const getChatImageFolder = () => `${getAgentImageFolder()}chatPage/`
function getSceneImageFolder() {
  const scenesModuleKey = isMainland() ? 'VADavidivoriv' : 'ZadudidarazUrede'
  return getPluginImageFolder(scenesModuleKey, resourcePath)
}

const folders: readonly RemoteImages<string>[] = [
  createRemoteImages(agentImages, {path: getAgentImageFolder}),
  createRemoteImages(chatImages, {
    path: getChatImageFolder,
    files: {
      ai_agent_smart_commended: 'ai_agent_icon_smart_commended.png',
      agent_icon_device_abnormal_low_battery: 'agent_icon_device_abnormal_low battery.png',
    },
  }),
  createRemoteImages(chatPhotos, {path: getChatImageFolder, type: '.jpg'}),
  createRemoteImages(chatAnimations, {path: getChatImageFolder, type: '.json'}),
  createRemoteImages(sceneImages, {
    path: getSceneImageFolder,
    files: {smart_mode_weatherchanges: 'smart_mode_custom_weather.png'},
  }),
]

export type ImageName = NameIn<
  typeof agentImages | typeof chatImages | typeof chatPhotos | typeof chatAnimations | typeof sceneImages
>

/** Returns the source of a remote image or animation, or undefined if there is none with this name. */
export const findImage = (name: string): RemoteImageSource | undefined =>
  folders.find(folder => folder.has(name))?.source(name)

/** Returns the source of one of the agent's remote images or animations. */
export const getRemoteSourceUri = (name: ImageName): RemoteImageSource => findImage(name) as RemoteImageSource
