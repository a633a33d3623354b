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

const preview = 'mv://media/gotoPreview'
const middlePage = 'mv://device/goMiddlePage'

const withMiddlePage = new Set(['ARC', 'Sensor', 'Light', 'Electrician', 'Router', 'Appliances'])
const withMiddlePageBySubCategory = new Map<string, readonly unknown[]>([
  ['SmartLock', ['DoorLock']],
  ['DB', ['BellHub', 'Bell']],
  ['VisualTalk', ['ZEP_IN']],
  ['Store', ['Family_Hub', 'NVR_S']],
])
const recorders = new Set(['NVR', 'DVR', 'QMTK', 'TS'])

/** Builds the task link that opens a device's page. */
export function buildDeviceLink(device: BasicDevice): string {
  const {channelId, productId, deviceId} = device
  const ids = {channelId, productId, deviceId, pid: productId, did: deviceId, cid: channelId}
  return appendUrlParams(productId ? getNewerDevicePage(device) : getOlderDevicePage(device), ids)
}

function getNewerDevicePage({channelNum, category = '', subCategory}: BasicDevice): string {
  if (Number(channelNum) >= 1) return preview
  if (category === 'Sweeper') return 'mv://device/gotoSweeperMiddle'
  const isInTable = withMiddlePage.has(category) || withMiddlePageBySubCategory.get(category)?.includes(subCategory)
  return isInTable ? middlePage : 'rn://device/gotoSetting'
}

function getOlderDevicePage({channelNum, category = '', channelId}: BasicDevice): string {
  const isChannel = (recorders.has(category) || Number(channelNum) > 1) && channelId
  return Number(channelNum) === 1 || isChannel ? preview : 'mv://device/gotoSetting'
}
