import {createRemoteImages, getPluginImageFolder, type RemoteImageSource} from '@app/runtime/remoteImages'
import {sceneModuleConfig} from './config'
import {type RemoteImageName, remoteImageNames, type VelariImageName, velariImageNames} from './imageNames'

const arrow = 'common_icon_nextarrow@3x.png'
const box = 'checkbox_small_n@2x.png'
const noDevice = 'mobile_common_pic_nodevice@2x.png'
const sun = 'smart_icon_weather_change_sunrise_sunset@2x.png'
const automation = 'smart_icon_auto_new@2x.png'

/** File names that differ from "<image>@2x.png". They match the files on the server exactly, including spaces. */
const velariFiles: Partial<Record<VelariImageName, string>> = {
  smart_mode_click: 'smart_mode_manual@2x.png',
  smart_mode_home: 'smart_mode_home@2x-1715705694.png',
  smart_mode_custom_lighton: 'smart_mode_ custom_lighton@2x-1715705692.png',
  // The server has the files of these two images under each other's names.
  smart_mode_custom_ring: 'smart_mode_time@2x-1715705695.png',
  smart_mode_time: 'smart_mode_ custom_ring@2x-1715705692.png',
  home_control_icon_huijia: 'smart_mode_home@2x.png',
  home_control_icon_bufang: 'smart_mode_ custom_armed@2x.png',
  disarmIconNew: 'smart_mode_custom_disarmed@2x (1)-1710156604.png',
  home_icon_sharedhome: 'home_icon_sharedhome@3x.png',
  checkS: 'checkbox_small_seleted_icon.png',
  icon_arror_brandcolor: 'icon_arror_brandcolor.png',
  helpGif: 'help.gif',
  helpGifNew: 'help-new.gif',
  scheduleGif: 'schedule.gif',
  checkBox: box,
  checkN: box,
  noseletedIcon: box,
  rightIcon: arrow,
  nextarrowIcon: arrow,
  weathersunsetIcon: sun,
  smartsunriseIcon: sun,
  smartsunsetIcon: sun,
  automation_enable: automation,
  automation_disable: automation,
  dsetting_icon_erji_mute: 'smart_icon_disturb@2x.png',
  dsetting_icon_erji_mute_off: 'smart_icon_mute@2x.png',
  defaultDeviceIcon: 'mobile_common_defaultpic_s@2x.png',
  emptyDevice: noDevice,
  defaultOEMDeviceIcon: noDevice,
}

/** File names that differ from "<image>.png". */
const remoteFiles: Partial<Record<RemoteImageName, string>> = {
  home_icon_sharedhome: 'home_icon_sharedhome_20250723.png',
  checkBoxSeleted: 'checkbox_seleted_icon.png',
  checkBox: 'checkbox_small_n.png',
  smart_mode_weatherchanges: 'smart_mode_custom_weather.png',
  smart_mode_click: 'smart_mode_manual.png',
  smart_mode_addaction_auto: 'smart_mode_auto.png',
  smart_mode_mute: 'smart_mode_receivemessage.png',
  smart_mode_mute_off: 'smart_mode_mute.png',
}

const velariImages = createRemoteImages(velariImageNames, {
  path: () => sceneModuleConfig.imgKey,
  type: '@2x.png',
  files: velariFiles,
})
const remoteImages = createRemoteImages(remoteImageNames, {
  path: () => getPluginImageFolder(sceneModuleConfig.moduleKey, sceneModuleConfig.resourcePath),
  files: remoteFiles,
})

/** Returns the source of an image in the scene image folder. */
export const getVelariImageUri = velariImages.source

/** Returns the source of an image in this plug-in's own folder. */
export const getRemoteSourceUri = remoteImages.source

/** Whether a string is the name of an image in the scene image folder. */
export const isVelariImage = velariImages.has

/**
 * Resolves a record's icon: a URL, an image source or an image name. A name is looked up in this plug-in's own folder
 * first, then in the scene image folder. Returns undefined if neither has it.
 */
export function getImageSource(icon: unknown): RemoteImageSource | undefined {
  if (typeof icon === 'object' && icon && 'uri' in icon) return getImageSource(icon.uri)
  if (typeof icon !== 'string') return undefined
  if (/^(https?|data):/.test(icon)) return {uri: icon}
  if (remoteImages.has(icon)) return remoteImages.source(icon)
  return velariImages.has(icon) ? velariImages.source(icon) : undefined
}

/** Returns a device's image, or the default one if it has none. */
export const getDeviceImage = (icon: unknown): RemoteImageSource =>
  getImageSource(icon) ?? getVelariImageUri('defaultDeviceIcon')
