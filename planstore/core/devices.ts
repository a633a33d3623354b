import type {LaunchFields} from './containers'
import type {Device, DeviceRef, Id} from './types'

const NO_PRODUCT = '-1'

/** Returns a key for a camera. A missing product ID and "-1" are equivalent. */
export const deviceKey = ({deviceId, channelId, productId}: DeviceRef): string =>
  [deviceId, channelId, productId === NO_PRODUCT ? '' : productId].join('_')

/** Returns a key for one lens of a camera, by default the first. Also used for stored payments. */
export const lensKey = ({deviceId, channelId}: Pick<DeviceRef, 'deviceId' | 'channelId'>): string =>
  `${deviceId}/${channelId || '0'}`

/** Returns a key for a camera that is bound to a plan. */
export const bindKey = ({deviceId, channelId, productId}: DeviceRef): string => `${deviceId}_${channelId || productId}`

/**
 * Parses a flag from the server, which may be a boolean or a string. A missing flag, or the string "undefined", is
 * undefined.
 */
export function string2bool(value: unknown): boolean | undefined {
  if (value === undefined || value === 'undefined') return undefined
  return value === 'false' ? false : Boolean(value)
}

/** Converts a flag to the string that the server expects. */
export const bool2string = (value: unknown): 'true' | 'false' | undefined =>
  typeof value === 'boolean' ? (value ? 'true' : 'false') : undefined

/**
 * Merges the lenses of each camera into one row, with the lenses in `channels`. The row takes the place of the first
 * lens, or comes after all cameras with a single lens.
 */
export function groupLenses(devices: Device[], place: 'end' | 'inPlace'): Device[] {
  const lenses = new Map<string, Device[]>()
  for (const device of devices) {
    if (string2bool(device.isMultiCamera)) lenses.set(device.deviceId, [...(lenses.get(device.deviceId) ?? []), device])
  }
  const isLens = ({deviceId, isMultiCamera}: Device) => string2bool(isMultiCamera) && lenses.has(deviceId)
  if (place === 'end') return [...devices.filter(device => !isLens(device)), ...[...lenses.values()].map(wholeCamera)]
  return devices.flatMap(device => {
    if (!isLens(device)) return device
    const channels = lenses.get(device.deviceId) ?? []
    return channels[0] === device ? wholeCamera(channels) : []
  })
}

/**
 * Merges the lenses of a camera into one entry. Plans refer to the whole camera as channel "0", even if it has no such
 * channel. The key comes from the lens that the server lists first, as a plan may cover only the second one; name and
 * image come from the main lens.
 */
function wholeCamera(listed: Device[]): Device {
  const [first] = listed
  // An entry that was merged before already contains its lenses.
  const channels = listed
    .flatMap(device => (device.channels?.length ? device.channels : [device]))
    .sort((one, other) => Number(one.channelId) - Number(other.channelId))
  const {deviceName, deviceModelPic} = channels[0] ?? {}
  return {
    ...(first as Device),
    ...(deviceName && {deviceName}),
    ...(deviceModelPic && {deviceModelPic}),
    channelId: '0',
    channels,
  }
}

const statusOrder = ['expired', 'soonExpired', 'existNotUsed', 'notExist']

const hasLenses = ({channels = []}: Device) => channels.length > 0

/**
 * Sorts cameras for buying a plan: those without a plan first, those that can't get one last. Lenses have to be grouped
 * already.
 */
export function buyingOrder(devices: Device[], paasOnly = false): Device[] {
  const reasons = [
    ({currentRenewFlag}: Device) => Boolean(currentRenewFlag),
    ({devPaasFlag}: Device) => paasOnly && !devPaasFlag,
    ({deviceSupport}: Device) => deviceSupport === false,
  ]
  const rows = [...devices.filter(device => !hasLenses(device)), ...devices.filter(hasLenses)].map(device => {
    const reason = reasons.findIndex(isOff => isOff(device))
    const status = statusOrder.indexOf(device.strategyStatus ?? '')
    const rank = reason >= 0 ? 10 + reason : status < 0 ? statusOrder.length : status
    return {rank, device: {...device, key: deviceKey(device), ...(reason >= 0 && {disabled: true})}}
  })
  return rows.sort((a, b) => a.rank - b.rank).map(({device}) => device)
}

/**
 * Moves cameras that can't be bound to a plan with `allowDeviceNum` places to the end. Cameras that are already bound
 * keep their place.
 */
export function bindingOrder(devices: Device[], allowDeviceNum: number, isVipCard = false): Device[] {
  const isOff = ({_binded, renewFlag, devPaasFlag, channels = [], deviceSupport}: Device) =>
    !_binded &&
    (Boolean(renewFlag) || (isVipCard && !devPaasFlag) || channels.length > allowDeviceNum || deviceSupport === false)
  return [...devices.filter(device => !isOff(device)), ...devices.filter(isOff)]
}

/** Counts the places that the cameras take up in a plan. */
export const camerasOf = (devices: Pick<Device, 'multiView' | 'channels'>[] = []): number =>
  devices.reduce((sum, {multiView, channels}) => sum + (Number(multiView) || channels?.length || 1), 0)

interface Places {
  allowDeviceNum?: Id
  bindDeviceNum?: Id
  /** Number of used places if each lens counts separately. */
  virtualCamera?: Id
}

export const usedCameras = ({virtualCamera, bindDeviceNum}: Places): number =>
  Number(virtualCamera) || Number(bindDeviceNum) || 0

export const hasRoom = (plan: Places, cameras = 1): boolean =>
  cameras + usedCameras(plan) <= (Number(plan.allowDeviceNum) || 0)

export interface CameraCounts {
  bound: number
  allowed: number
}

/**
 * Returns the used places of a plan and their total. A camera with several lenses may take up more places than were
 * sold.
 */
export function cameraCounts(plan: Places): CameraCounts {
  const [bound, allowed] = [usedCameras(plan), Number(plan.allowDeviceNum) || 0]
  return {bound, allowed: Number(plan.virtualCamera) ? Math.max(allowed, bound) : allowed}
}

/** Returns the used places of a plan and their total, such as "3/4". */
export function getBindStatus(plan: Places): string {
  const {bound, allowed} = cameraCounts(plan)
  return `${bound}/${allowed}`
}

const enteredFromAgent = ['AISmartScene_tryNow', 'AISmartScene_tryNext', 'AISmartScene_done']
const enteredFromAdding = ['user_add_device', 'AddDevice_FreeTrial_Activate', ...enteredFromAgent]
type Entry = Pick<LaunchFields, 'enter_from' | 'agentFrom'>

/** Whether the user came here from adding a camera. */
export const isAddDeviceFreeTrialActivate = ({enter_from, agentFrom}: Entry): boolean =>
  enteredFromAdding.includes(enter_from) || agentFrom === 'addDevice'

/** Whether the AI agent led here while it helped to add a camera. */
export const isAddDeviceAiAgentSettingGuide = ({enter_from, agentFrom}: Entry): boolean =>
  enteredFromAgent.includes(enter_from) || agentFrom === 'addDevice'
