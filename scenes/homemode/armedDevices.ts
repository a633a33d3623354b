import {parseRecords} from '../core/parseRecord'
import type {DeviceRecord} from '../core/types'

const kinds = ['camera', 'gateway'] as const
export type DeviceKind = (typeof kinds)[number]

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
export const preselectDevices = (devices: readonly ArmedDevice[]): ArmedDevice[] =>
  [...filterByKind(devices, 'camera'), ...filterByKind(devices, 'gateway')].map((device, index) => ({
    ...device,
    selected: index < MAX_DEVICES,
  }))

export const isSelectionFull = (devices: readonly ArmedDevice[]): boolean => countSelected(devices) >= MAX_DEVICES

export const toggleDevice = (devices: readonly ArmedDevice[], device: ArmedDevice): readonly ArmedDevice[] =>
  changeDevice(devices, device, {selected: !device.selected})

/** Row in the list of devices: the header card of a group, or a device. */
export type DeviceListRow =
  | {type: 'card'; kind: DeviceKind; selected: number; isFolded: boolean}
  | {type: 'device'; kind: DeviceKind; device: ArmedDevice; isLast: boolean}

/** Builds the rows: a card for cameras and one for gateways, each followed by its devices unless it's collapsed. */
export const buildDeviceListRows = (devices: readonly ArmedDevice[], folded: readonly DeviceKind[]): DeviceListRow[] =>
  kinds.flatMap((kind): DeviceListRow[] => {
    const group = filterByKind(devices, kind)
    if (group.length === 0) return []
    const isFolded = folded.includes(kind)
    const rows = group.map(
      (device, index) => ({type: 'device', kind, device, isLast: index === group.length - 1}) as const,
    )
    return [{type: 'card', kind, selected: countSelected(group), isFolded}, ...(isFolded ? [] : rows)]
  })

/** Returns the selected devices as sent to the server: cameras first, then gateways. */
export const getSelectedDevices = (devices: readonly ArmedDevice[]): ArmedDevice[] =>
  kinds.flatMap(kind =>
    filterByKind(devices, kind)
      .filter(({selected}) => selected)
      .map(device => ({...device, armedDeviceType: kind})),
  )
