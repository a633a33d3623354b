import {sameId} from '@app/runtime/read/sameId'
import {AllActionTypes, AllConditionTypes} from '../common/scene/recommendTypeTables'
import type {Id} from '../core/types'

/** A device, or one channel of it, that can take a part in a template. The server names the part. */
export interface TemplateDevice {
  actionType?: Id
  conditionType?: Id
  deviceId?: string
  productId?: string
  /** Missing for a whole device. */
  channelId?: string | null
  channelName?: string | null
  name?: string
  icon?: string
  deviceStatus?: string
  /** The server proposes it. */
  selected?: boolean
  parentDeviceId?: string
  parentProductId?: string
  rid?: unknown
  acid?: unknown
  ptzChn?: unknown
  multiView?: unknown
}

/** A model that could be bought for a part that the family has no device for. */
export interface PurchaseDevice {
  actionType?: Id
  conditionType?: Id
  deviceModel?: string
  icon?: string
}

/** One part of a template: something that starts it, or something that it does. */
export interface TypeGroup {
  type: number
  nameKey: string
  iconKey: string
  devices: TemplateDevice[]
  /** The chosen ones, in the order of the taps. */
  selectedDevices: TemplateDevice[]
  purchaseDevices: PurchaseDevice[]
}

/** The condition that is a time and not a device. */
export const SCHEDULE = 5

/** Parts that set the home itself and need no device. */
export const HomeAction = {Away: 22, Disarmed: 23} as const
export const isHomeAction = (type: number): boolean => type === HomeAction.Away || type === HomeAction.Disarmed

const groupOf = (type: number, nameKey: string, iconKey: string, devices: TemplateDevice[]): TypeGroup => ({
  type,
  nameKey,
  iconKey,
  devices,
  selectedDevices: devices.filter(({selected}) => selected),
  purchaseDevices: [],
})

const idsOf = (types: unknown): readonly Id[] => (Array.isArray(types) ? types : [])

/** Whichever channel of a device detects something, the automation starts: its rows would all mean the same. */
const isFirstOfDevice = ({deviceId, productId}: TemplateDevice, place: number, all: TemplateDevice[]) =>
  all.findIndex(one => one.deviceId === deviceId && one.productId === productId) === place

/** In the template's order. Types of a later version are left out. */
export const conditionGroups = (types: unknown, candidates: readonly TemplateDevice[]): TypeGroup[] =>
  idsOf(types).flatMap(type => {
    const known = AllConditionTypes[type]
    if (!known) return []
    const devices = candidates.filter(({conditionType}) => sameId(conditionType, type))
    const group = groupOf(known.conditionType, known.local_conditionNameKey, known.local_iconKey, devices)
    return {...group, devices: devices.filter(isFirstOfDevice)}
  })

/** What sets the home first, then what the family has devices for. Types of a later version are left out. */
export function actionGroups(types: unknown, candidates: readonly TemplateDevice[]): TypeGroup[] {
  const groups = idsOf(types).flatMap(type => {
    const known = AllActionTypes[type]
    if (!known) return []
    const devices = candidates.filter(({actionType}) => sameId(actionType, type))
    return groupOf(known.actionType, known.local_actionNameKey, known.local_iconKey, devices)
  })
  const ofDevices = groups.filter(({type}) => !isHomeAction(type))
  return [
    ...groups.filter(({type}) => isHomeAction(type)).reverse(),
    ...ofDevices.filter(({devices}) => devices.length > 0),
    ...ofDevices.filter(({devices}) => devices.length === 0),
  ]
}

/** Channels of one device are chosen apart from each other. */
const keyOf = ({productId, deviceId, channelId}: TemplateDevice) => [productId, deviceId, channelId ?? undefined].join()

export const isSelected = ({selectedDevices}: TypeGroup, device: TemplateDevice): boolean =>
  selectedDevices.some(one => keyOf(one) === keyOf(device))

export const toggleDevice = (group: TypeGroup, device: TemplateDevice): TypeGroup => ({
  ...group,
  selectedDevices: isSelected(group, device)
    ? group.selectedDevices.filter(one => keyOf(one) !== keyOf(device))
    : [...group.selectedDevices, device],
})

export const MOST_DEVICES = 16

/** The limit counts devices over all parts: one that is chosen already, or another of its channels, is never refused. */
export function hasRoomForDevice(groups: readonly TypeGroup[], device: TemplateDevice): boolean {
  const deviceOf = ({productId, deviceId}: TemplateDevice) => keyOf({productId, deviceId})
  const chosen = groups.flatMap(({selectedDevices}) => selectedDevices)
  return new Set([...chosen, device].map(deviceOf)).size <= MOST_DEVICES
}
