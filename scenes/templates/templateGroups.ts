import {isSameId} from '@app/runtime/parse/isSameId'
import {AllActionTypes, AllConditionTypes} from '../common/scene/recommendTypeTables'
import type {Id} from '../core/types'

/** Device, or one of its channels, that supports the condition or action given by `conditionType` or `actionType`. */
export interface TemplateDevice {
  actionType?: Id
  conditionType?: Id
  deviceId?: string
  productId?: string
  /** Undefined or null for the device as a whole. */
  channelId?: string | null
  channelName?: string | null
  name?: string
  icon?: string
  deviceStatus?: string
  /** Whether the server preselected the device. */
  selected?: boolean
  parentDeviceId?: string
  parentProductId?: string
  rid?: unknown
  acid?: unknown
  ptzChn?: unknown
  multiView?: unknown
}

/** Device model to buy for a condition or action that no device in the home supports. */
export interface PurchaseDevice {
  actionType?: Id
  conditionType?: Id
  deviceModel?: string
  icon?: string
}

/** Condition or action of a template, with the devices for it. */
export interface TypeGroup {
  type: number
  nameKey: string
  iconKey: string
  devices: TemplateDevice[]
  /** Selected devices, in the order of selection. */
  selectedDevices: TemplateDevice[]
  purchaseDevices: PurchaseDevice[]
}

/** Type of the schedule condition, which needs no device. */
export const SCHEDULE_TYPE = 5

/** Types of the actions that set the home mode and need no device. */
export const HomeAction = {Away: 22, Disarmed: 23} as const
export const isHomeAction = (type: number): boolean => type === HomeAction.Away || type === HomeAction.Disarmed

const createTypeGroup = (type: number, nameKey: string, iconKey: string, devices: TemplateDevice[]): TypeGroup => ({
  type,
  nameKey,
  iconKey,
  devices,
  selectedDevices: devices.filter(({selected}) => selected),
  purchaseDevices: [],
})

const toIds = (types: unknown): readonly Id[] => (Array.isArray(types) ? types : [])

/**
 * Whether this is the first entry for its device. A device gets only one row, because any of its channels can trigger
 * the automation.
 */
const isFirstOfDevice = ({deviceId, productId}: TemplateDevice, index: number, all: TemplateDevice[]) =>
  all.findIndex(one => one.deviceId === deviceId && one.productId === productId) === index

/**
 * Groups the devices by condition, in the order of the template. Drops condition types that this version doesn't know.
 */
export const buildConditionGroups = (types: unknown, candidates: readonly TemplateDevice[]): TypeGroup[] =>
  toIds(types).flatMap(type => {
    const known = AllConditionTypes[type]
    if (!known) return []
    const devices = candidates.filter(({conditionType}) => isSameId(conditionType, type))
    const group = createTypeGroup(known.conditionType, known.local_conditionNameKey, known.local_iconKey, devices)
    return {...group, devices: devices.filter(isFirstOfDevice)}
  })

/**
 * Groups the devices by action: home mode actions first, then actions with devices, then the rest. Drops action types
 * that this version doesn't know.
 */
export function buildActionGroups(types: unknown, candidates: readonly TemplateDevice[]): TypeGroup[] {
  const groups = toIds(types).flatMap(type => {
    const known = AllActionTypes[type]
    if (!known) return []
    const devices = candidates.filter(({actionType}) => isSameId(actionType, type))
    return createTypeGroup(known.actionType, known.local_actionNameKey, known.local_iconKey, devices)
  })
  const ofDevices = groups.filter(({type}) => !isHomeAction(type))
  return [
    ...groups.filter(({type}) => isHomeAction(type)).reverse(),
    ...ofDevices.filter(({devices}) => devices.length > 0),
    ...ofDevices.filter(({devices}) => devices.length === 0),
  ]
}

/** Returns a key that includes the channel, because channels of the same device are selected independently. */
const getSelectionKey = ({productId, deviceId, channelId}: TemplateDevice) =>
  [productId, deviceId, channelId ?? undefined].join()

export const isSelected = ({selectedDevices}: TypeGroup, device: TemplateDevice): boolean =>
  selectedDevices.some(one => getSelectionKey(one) === getSelectionKey(device))

export const toggleDevice = (group: TypeGroup, device: TemplateDevice): TypeGroup => ({
  ...group,
  selectedDevices: isSelected(group, device)
    ? group.selectedDevices.filter(one => getSelectionKey(one) !== getSelectionKey(device))
    : [...group.selectedDevices, device],
})

export const MAX_DEVICES = 16

/**
 * Whether the device can be selected without exceeding the limit. The limit applies to all actions together and counts
 * each device once, however many of its channels are selected.
 */
export function canSelectDevice(groups: readonly TypeGroup[], device: TemplateDevice): boolean {
  const deviceOf = ({productId, deviceId}: TemplateDevice) => getSelectionKey({productId, deviceId})
  const chosen = groups.flatMap(({selectedDevices}) => selectedDevices)
  return new Set([...chosen, device].map(deviceOf)).size <= MAX_DEVICES
}
