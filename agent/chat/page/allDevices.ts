import {GetBasicList} from '../../core/services'
import type {BasicDevice} from './deviceLink'

interface ListedDevice extends BasicDevice {
  /** "0" and "1" mark groups of devices. */
  groupControlFlg?: string
  channelList?: readonly BasicDevice[]
  apList?: readonly BasicDevice[]
}

/** Every device of the user, page by page; channels and access points are rows of their own, too. */
export async function allDevices(): Promise<readonly BasicDevice[]> {
  const found: BasicDevice[] = []
  let token = ''
  while (true) {
    const {deviceList, hasNextPage, transferStr = ''} = await GetBasicList(token)
    if (!deviceList?.length) return found
    found.push(...deviceList.flatMap(rowsOf))
    if (!hasNextPage) return found
    token = transferStr
  }
}

function rowsOf(device: ListedDevice): readonly BasicDevice[] {
  if (!device || /^[01]$/.test(String(device.groupControlFlg))) return []
  const {productId, channelNum, channelList, apList} = device
  const channels = !productId && Number(channelNum) > 1 ? (channelList ?? []) : []
  return [device, ...[...channels, ...(apList ?? [])].map(part => ({...device, ...part}))]
}
