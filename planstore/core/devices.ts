import type {Device, Id} from './types'

/**
 * Parses a flag from the server, which may be a boolean or a string. Every string except "false" and "" is true, even
 * "0". A missing flag, or the string "undefined", is undefined.
 */
export function string2bool(value: unknown): boolean | undefined {
  if (value === undefined || value === 'undefined') return undefined
  return value === 'false' ? false : Boolean(value)
}

/** Whether the camera has several lenses. The server may send the flag as a string. */
export const hasSeveralLenses = ({isMultiCamera}: Pick<Device, 'isMultiCamera'>): boolean =>
  string2bool(isMultiCamera) === true

/** Converts a flag to the string that the server expects. */
export function bool2string(value: unknown): 'true' | 'false' | undefined {
  if (typeof value !== 'boolean') return undefined
  return value ? 'true' : 'false'
}

/**
 * Merges the lenses of each camera into one row, with the lenses in `channels`. The row replaces the first lens
 * ('atFirstLens') or comes after all cameras with a single lens ('multiLensLast').
 */
export function groupLenses(devices: Device[], place: 'multiLensLast' | 'atFirstLens'): Device[] {
  const lensesByCamera = new Map<string, Device[]>()
  for (const lens of devices.filter(hasSeveralLenses)) {
    const earlierLenses = lensesByCamera.get(lens.deviceId) ?? []
    lensesByCamera.set(lens.deviceId, [...earlierLenses, lens])
  }
  if (place === 'multiLensLast') {
    const singleLensCameras = devices.filter(device => !hasSeveralLenses(device))
    const multiLensCameras = [...lensesByCamera.values()].map(mergeLenses)
    return [...singleLensCameras, ...multiLensCameras]
  }
  const rows: Device[] = []
  for (const device of devices) {
    const lenses = hasSeveralLenses(device) ? lensesByCamera.get(device.deviceId) : undefined
    if (!lenses) rows.push(device)
    else if (lenses[0] === device) rows.push(mergeLenses(lenses))
  }
  return rows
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
  const bound = countUsedSlots(plan)
  const sold = Number(plan.allowDeviceNum) || 0
  const countsLenses = Boolean(Number(plan.virtualCamera))
  return {bound, allowed: countsLenses ? Math.max(sold, bound) : sold}
}

/** Returns the used and total slots of a plan, such as "3/4". */
export function getBindStatus(plan: PlanSlots): string {
  const {bound, allowed} = getCameraCounts(plan)
  return `${bound}/${allowed}`
}
