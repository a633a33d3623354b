import {deviceKey} from './cameraKeys'
import type {LaunchFields} from './containers'
import type {Device, Id} from './types'

/**
 * Parses a flag from the server, which may be a boolean or a string. A missing flag, or the string "undefined", is
 * undefined.
 */
export function string2bool(value: unknown): boolean | undefined {
  if (value === undefined || value === 'undefined') return undefined
  return value === 'false' ? false : Boolean(value)
}

/** Whether the camera has several lenses. The server may send the flag as a string. */
export const hasSeveralLenses = ({isMultiCamera}: Pick<Device, 'isMultiCamera'>): boolean =>
  string2bool(isMultiCamera) === true

/** Converts a flag to the string that the server expects. */
export const bool2string = (value: unknown): 'true' | 'false' | undefined =>
  typeof value === 'boolean' ? (value ? 'true' : 'false') : undefined

/**
 * Merges the lenses of each camera into one row, with the lenses in `channels`. The row replaces the first lens
 * ('inPlace') or comes after all cameras with a single lens ('end').
 */
export function groupLenses(devices: Device[], place: 'end' | 'inPlace'): Device[] {
  const lenses = new Map<string, Device[]>()
  for (const device of devices) {
    if (hasSeveralLenses(device)) lenses.set(device.deviceId, [...(lenses.get(device.deviceId) ?? []), device])
  }
  const isLens = (device: Device) => hasSeveralLenses(device) && lenses.has(device.deviceId)
  if (place === 'end') return [...devices.filter(device => !isLens(device)), ...[...lenses.values()].map(mergeLenses)]
  return devices.flatMap(device => {
    if (!isLens(device)) return device
    const channels = lenses.get(device.deviceId) ?? []
    return channels[0] === device ? mergeLenses(channels) : []
  })
}

/**
 * Merges the lenses of a camera into one entry, to which plans refer as channel "0", even if no lens has that ID. Name
 * and image come from the main lens, but the key comes from the lens that the server lists first, as a plan may cover
 * only that one.
 */
function mergeLenses(lenses: Device[]): Device {
  const [first] = lenses
  // An entry that was merged before already contains its lenses.
  const channels = lenses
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
 * Sorts cameras for buying a plan: those whose plan has expired first, those that can't get one last. Lenses have to be
 * grouped already.
 */
export function sortForBuying(devices: Device[], paasOnly = false): Device[] {
  const exclusionRules = [
    ({currentRenewFlag}: Device) => Boolean(currentRenewFlag),
    ({devPaasFlag}: Device) => paasOnly && !devPaasFlag,
    ({deviceSupport}: Device) => deviceSupport === false,
  ]
  const rows = [...devices.filter(device => !hasLenses(device)), ...devices.filter(hasLenses)].map(device => {
    const reason = exclusionRules.findIndex(isOff => isOff(device))
    const status = statusOrder.indexOf(device.strategyStatus ?? '')
    const rank = reason >= 0 ? 10 + reason : status < 0 ? statusOrder.length : status
    return {rank, device: {...device, key: deviceKey(device), ...(reason >= 0 && {disabled: true})}}
  })
  return rows.sort((a, b) => a.rank - b.rank).map(({device}) => device)
}

/**
 * Moves cameras that can't be bound to a plan with `allowDeviceNum` slots to the end. Cameras that are already bound
 * stay where they are.
 */
export function sortForBinding(devices: Device[], allowDeviceNum: number, isVipCard = false): Device[] {
  const isUnavailable = ({_binded, renewFlag, devPaasFlag, channels = [], deviceSupport}: Device) =>
    !_binded &&
    (Boolean(renewFlag) || (isVipCard && !devPaasFlag) || channels.length > allowDeviceNum || deviceSupport === false)
  return [...devices.filter(device => !isUnavailable(device)), ...devices.filter(isUnavailable)]
}

/** Counts the plan slots that the cameras take up. */
export const countCameraSlots = (devices: Pick<Device, 'multiView' | 'channels'>[] = []): number =>
  devices.reduce((sum, {multiView, channels}) => sum + (Number(multiView) || channels?.length || 1), 0)

interface PlanSlots {
  allowDeviceNum?: Id
  bindDeviceNum?: Id
  /** Number of used slots if each lens counts separately. */
  virtualCamera?: Id
}

export const countUsedSlots = ({virtualCamera, bindDeviceNum}: PlanSlots): number =>
  Number(virtualCamera) || Number(bindDeviceNum) || 0

export const hasRoom = (plan: PlanSlots, cameras = 1): boolean =>
  cameras + countUsedSlots(plan) <= (Number(plan.allowDeviceNum) || 0)

export interface CameraCounts {
  bound: number
  allowed: number
}

/**
 * Returns the used and total slots of a plan. If cameras with several lenses use more slots than were sold, the total
 * is raised to match.
 */
export function getCameraCounts(plan: PlanSlots): CameraCounts {
  const [bound, allowed] = [countUsedSlots(plan), Number(plan.allowDeviceNum) || 0]
  return {bound, allowed: Number(plan.virtualCamera) ? Math.max(allowed, bound) : allowed}
}

/** Returns the used and total slots of a plan, such as "3/4". */
export function getBindStatus(plan: PlanSlots): string {
  const {bound, allowed} = getCameraCounts(plan)
  return `${bound}/${allowed}`
}

const agentEntryPoints = ['AISmartScene_tryNow', 'AISmartScene_tryNext', 'AISmartScene_done']
const addCameraEntryPoints = ['user_add_device', 'AddDevice_FreeTrial_Activate', ...agentEntryPoints]
type Entry = Pick<LaunchFields, 'enter_from' | 'agentFrom'>

/** Whether the plan store was opened while the user was adding a camera. */
export const isAddDeviceFreeTrialActivate = ({enter_from, agentFrom}: Entry): boolean =>
  addCameraEntryPoints.includes(enter_from) || agentFrom === 'addDevice'

/** Whether the AI agent opened the plan store while the user was adding a camera. */
export const isAddDeviceAiAgentSettingGuide = ({enter_from, agentFrom}: Entry): boolean =>
  agentEntryPoints.includes(enter_from) || agentFrom === 'addDevice'
