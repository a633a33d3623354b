import type {LaunchFields} from './containers'
import type {Device, DeviceRef, Id} from './types'

const NO_PRODUCT = '-1'

/** Names a camera: an absent product and "-1" are the same. */
export const deviceKey = ({deviceId, channelId, productId}: DeviceRef): string =>
  [deviceId, channelId, productId === NO_PRODUCT ? '' : productId].join('_')

/** Names one lens of a camera, also where payments are kept: without a channel it is the first. */
export const lensKey = ({deviceId, channelId}: Pick<DeviceRef, 'deviceId' | 'channelId'>): string =>
  `${deviceId}/${channelId || '0'}`

/** Names a camera that is bound to a plan. */
export const bindKey = ({deviceId, channelId, productId}: DeviceRef): string => `${deviceId}_${channelId || productId}`

/** The server's flags come as booleans or as texts. One that is missing says nothing, also written as a text. */
export function string2bool(value: unknown): boolean | undefined {
  if (value === undefined || value === 'undefined') return undefined
  return value === 'false' ? false : Boolean(value)
}

/** As the server takes them. */
export const bool2string = (value: unknown): 'true' | 'false' | undefined =>
  typeof value === 'boolean' ? (value ? 'true' : 'false') : undefined

/** One row for each camera, with its lenses in `channels`: where its first lens stood, or after all cameras with one. */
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
 * Plans know the whole of a camera under the channel "0", which not every one has. What the server lists first names it, since
 * a plan may cover its second lens alone; it looks like its main lens.
 */
function wholeCamera(listed: Device[]): Device {
  const [first] = listed
  // One that was put together before comes with its lenses.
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

/** Cameras to buy for, lenses grouped: those without a plan first, those that can't have one last. */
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

/** Cameras for a plan with so many places: its own first, and those that it can't take last. */
export function bindingOrder(devices: Device[], allowDeviceNum: number, isVipCard = false): Device[] {
  const isOff = ({_binded, renewFlag, devPaasFlag, channels = [], deviceSupport}: Device) =>
    !_binded &&
    (Boolean(renewFlag) || (isVipCard && !devPaasFlag) || channels.length > allowDeviceNum || deviceSupport === false)
  return [...devices.filter(device => !isOff(device)), ...devices.filter(isOff)]
}

/** How many places these cameras take in a plan. */
export const camerasOf = (devices: Pick<Device, 'multiView' | 'channels'>[] = []): number =>
  devices.reduce((sum, {multiView, channels}) => sum + (Number(multiView) || channels?.length || 1), 0)

interface Places {
  allowDeviceNum?: Id
  bindDeviceNum?: Id
  /** Places taken, where lenses count singly. */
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

/** The places of a plan that are taken, and all of them. A camera with several lenses may take more than were sold. */
export function cameraCounts(plan: Places): CameraCounts {
  const [bound, allowed] = [usedCameras(plan), Number(plan.allowDeviceNum) || 0]
  return {bound, allowed: Number(plan.virtualCamera) ? Math.max(allowed, bound) : allowed}
}

/** "3/4": places taken of those that the plan has. */
export function getBindStatus(plan: Places): string {
  const {bound, allowed} = cameraCounts(plan)
  return `${bound}/${allowed}`
}

const enteredFromAgent = ['AISmartScene_tryNow', 'AISmartScene_tryNext', 'AISmartScene_done']
const enteredFromAdding = ['user_add_device', 'AddDevice_FreeTrial_Activate', ...enteredFromAgent]
type Entry = Pick<LaunchFields, 'enter_from' | 'agentFrom'>

/** The user came from adding a camera. */
export const isAddDeviceFreeTrialActivate = ({enter_from, agentFrom}: Entry): boolean =>
  enteredFromAdding.includes(enter_from) || agentFrom === 'addDevice'

/** The agent led here while it helped to add a camera. */
export const isAddDeviceAiAgentSettingGuide = ({enter_from, agentFrom}: Entry): boolean =>
  enteredFromAgent.includes(enter_from) || agentFrom === 'addDevice'
