import {parseRecords} from '../core/parseRecord'
import type {DeviceRecord} from '../core/types'

/** Groups of devices, in display order. */
export const deviceKinds = ['camera', 'gateway'] as const
export type DeviceKind = (typeof deviceKinds)[number]

/**
 * Device that can take part in the home mode. Saving sends all its fields back to the server, even those not listed
 * here.
 */
export type ArmedDevice = DeviceRecord & {
  armedDeviceType?: string
  selected?: boolean
  /** Commands that the device runs in this mode. */
  cmdList?: {title: string; iconIdentifier?: string}[]
}

const MAX_DEVICES = 64

export const isSameDevice = (one: DeviceRecord, other: DeviceRecord) =>
  one.productId === other.productId && one.deviceId === other.deviceId

export const getArmedDeviceKey = ({productId, deviceId}: DeviceRecord): string => `${productId} ${deviceId}`

/** Returns the devices of all pages. A device that is on several pages is listed once. */
export function toDeviceList<D extends DeviceRecord>(pages: readonly {devices?: unknown}[]): readonly D[] {
  const list: D[] = []
  for (const page of pages) {
    const devices = parseRecords<D>(page.devices)
    const newDevices = devices.filter(device => !list.some(listed => isSameDevice(listed, device)))
    list.push(...newDevices)
  }
  return list
}

export const changeDevice = <D extends DeviceRecord>(
  devices: readonly D[],
  device: DeviceRecord,
  fields: Partial<D>,
): readonly D[] => devices.map(one => (isSameDevice(one, device) ? {...one, ...fields} : one))

const getDeviceKind = ({armedDeviceType}: ArmedDevice): DeviceKind =>
  armedDeviceType === 'camera' ? 'camera' : 'gateway'

export const filterByKind = (devices: readonly ArmedDevice[], kind: DeviceKind): ArmedDevice[] =>
  devices.filter(device => getDeviceKind(device) === kind)

export const countSelected = (devices: readonly ArmedDevice[]): number =>
  devices.filter(({selected}) => selected).length

/** Selects the devices for a new home mode: as many as allowed, cameras first. */
export function preselectDevices(devices: readonly ArmedDevice[]): ArmedDevice[] {
  const sortedDevices = [...filterByKind(devices, 'camera'), ...filterByKind(devices, 'gateway')]
  return sortedDevices.map((device, index) => ({...device, selected: index < MAX_DEVICES}))
}

export const isSelectionFull = (devices: readonly ArmedDevice[]): boolean => countSelected(devices) >= MAX_DEVICES

/** Returns the selected devices as sent to the server: cameras first, then gateways. */
export const getSelectedDevices = (devices: readonly ArmedDevice[]): ArmedDevice[] =>
  deviceKinds.flatMap(kind => {
    const selectedDevices = filterByKind(devices, kind).filter(({selected}) => selected)
    return selectedDevices.map(device => ({...device, armedDeviceType: kind}))
  })
