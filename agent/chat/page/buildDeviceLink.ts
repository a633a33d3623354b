import {appendUrlParams} from '../../core/appendUrlParams'

/** Device, channel or access point in the list of all devices. */
export interface BasicDevice {
  deviceId?: string
  channelId?: string
  /** Set only for newer-generation devices. */
  productId?: string
  category?: string
  subCategory?: string
  channelNum?: number | string
}

// Links that start with `mv` open a page of the host, those with `rn` a page of the device's own plug-in.
const livePage = 'mv://media/gotoPreview'
/** Main page of a device without a live view. */
const middlePage = 'mv://device/goMiddlePage'
const vacuumPage = 'mv://device/gotoSweeperMiddle'
const olderSettingsPage = 'mv://device/gotoSetting'
const newerSettingsPage = 'rn://device/gotoSetting'

const withMiddlePage = new Set(['ARC', 'Sensor', 'Light', 'Electrician', 'Router', 'Appliances'])
const withMiddlePageBySubCategory = new Map<string, readonly string[]>([
  ['SmartLock', ['DoorLock']],
  ['DB', ['BellHub', 'Bell']],
  ['VisualTalk', ['ZEP_IN']],
  ['Store', ['Family_Hub', 'NVR_S']],
])
const recorders = new Set(['NVR', 'DVR', 'QMTK', 'TS'])

/** Builds the task link that opens a device's page. */
export function buildDeviceLink(device: BasicDevice): string {
  const {channelId, productId, deviceId} = device
  const page = productId ? getNewerDevicePage(device) : getOlderDevicePage(device)
  // Pass each ID under its long and its short name.
  return appendUrlParams(page, {channelId, productId, deviceId, pid: productId, did: deviceId, cid: channelId})
}

function getNewerDevicePage({channelNum, category = '', subCategory = ''}: BasicDevice): string {
  const isCamera = Number(channelNum) >= 1
  if (isCamera) return livePage
  if (category === 'Sweeper') return vacuumPage
  const hasMiddlePage = withMiddlePage.has(category) || withMiddlePageBySubCategory.get(category)?.includes(subCategory)
  return hasMiddlePage ? middlePage : newerSettingsPage
}

function getOlderDevicePage({channelNum, category = '', channelId}: BasicDevice): string {
  const isSingleCamera = Number(channelNum) === 1
  const isRecorder = recorders.has(category) || Number(channelNum) > 1
  const isRecorderChannel = isRecorder && Boolean(channelId)
  const hasLiveView = isSingleCamera || isRecorderChannel
  return hasLiveView ? livePage : olderSettingsPage
}
