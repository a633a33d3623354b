import {type ArmedDevice, countSelected, type DeviceKind, deviceKinds, filterByKind} from './armedDevices'

/** Row in the list of devices: the header card of a group, or a device. */
export type DeviceListRow =
  | {type: 'card'; kind: DeviceKind; selectedCount: number; isFolded: boolean}
  | {type: 'device'; kind: DeviceKind; device: ArmedDevice; isLast: boolean}

/** Builds the rows: a card for cameras and one for gateways, each followed by its devices unless it's collapsed. */
export function buildDeviceListRows(devices: readonly ArmedDevice[], folded: readonly DeviceKind[]): DeviceListRow[] {
  const rows: DeviceListRow[] = []
  for (const kind of deviceKinds) {
    const group = filterByKind(devices, kind)
    if (group.length === 0) continue
    const isFolded = folded.includes(kind)
    rows.push({type: 'card', kind, selectedCount: countSelected(group), isFolded})
    if (isFolded) continue
    for (const device of group) rows.push({type: 'device', kind, device, isLast: device === group.at(-1)})
  }
  return rows
}
