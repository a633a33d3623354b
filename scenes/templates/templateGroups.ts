import {isSameId} from '@app/runtime/parse/isSameId'
import {isDefined} from '@app/runtime/utils/valueChecks'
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

const createTypeGroup = (fields: Pick<TypeGroup, 'type' | 'nameKey' | 'iconKey' | 'devices'>): TypeGroup => ({
  ...fields,
  selectedDevices: fields.devices.filter(({selected}) => selected),
  purchaseDevices: [],
})

const toIds = (types: unknown): readonly Id[] => (Array.isArray(types) ? types : [])

/**
 * Groups the devices by condition, in the order of the template. Drops condition types that this version doesn't know.
 */
export function buildConditionGroups(types: unknown, candidates: readonly TemplateDevice[]): TypeGroup[] {
  const knownTypes = toIds(types)
    .map(type => AllConditionTypes[type])
    .filter(isDefined)
  return knownTypes.map(({conditionType, local_conditionNameKey, local_iconKey}) => {
    const devices = candidates.filter(device => isSameId(device.conditionType, conditionType))
    const group = createTypeGroup({
      type: conditionType,
      nameKey: local_conditionNameKey,
      iconKey: local_iconKey,
      devices,
    })
    // List each device only once, because any of its channels can trigger the automation. `selectedDevices` keeps the
    // channel that the server selected, even if another one represents the device in the list.
    return {...group, devices: devices.filter(isFirstOfDevice)}
  })
}

/** Whether this is the first entry for its device. */
const isFirstOfDevice = ({deviceId, productId}: TemplateDevice, index: number, all: TemplateDevice[]) =>
  all.findIndex(one => one.deviceId === deviceId && one.productId === productId) === index

/**
 * Groups the devices by action: home mode actions first, the template's last one on top, then actions with devices, then
 * the rest. Drops action types that this version doesn't know.
 */
export function buildActionGroups(types: unknown, candidates: readonly TemplateDevice[]): TypeGroup[] {
  const knownTypes = toIds(types)
    .map(type => AllActionTypes[type])
    .filter(isDefined)
  const groups = knownTypes.map(({actionType, local_actionNameKey, local_iconKey}) =>
    createTypeGroup({
      type: actionType,
      nameKey: local_actionNameKey,
      iconKey: local_iconKey,
      devices: candidates.filter(device => isSameId(device.actionType, actionType)),
    }),
  )
  const homeGroups = groups.filter(({type}) => isHomeAction(type))
  const deviceGroups = groups.filter(({type}) => !isHomeAction(type))
  return [
    ...homeGroups.reverse(),
    ...deviceGroups.filter(({devices}) => devices.length > 0),
    ...deviceGroups.filter(({devices}) => devices.length === 0),
  ]
}
