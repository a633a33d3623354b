import {readPages} from '@app/runtime/screen/readPages'
import {GetBasicList} from '../../core/services/chatServices'
import {subjectsOf} from '../../core/subjectsOf'
import type {BasicDevice} from './deviceLink'

interface ListedDevice extends BasicDevice {
  /** "0" or "1" if the row is a group of devices. */
  groupControlFlg?: string
  channelList?: readonly BasicDevice[]
  apList?: readonly BasicDevice[]
}

/** Fetches all devices of the user, page by page. Channels and access points become separate rows. */
export async function allDevices(): Promise<readonly BasicDevice[]> {
  const found: BasicDevice[] = []
  await readPages(
    GetBasicList,
    ({deviceList, hasNextPage, transferStr}) => Boolean(deviceList?.length) && hasNextPage && transferStr,
    page => found.push(...subjectsOf<ListedDevice>(page?.deviceList).flatMap(rowsOf)),
  )
  return found
}

function rowsOf(device: ListedDevice): readonly BasicDevice[] {
  if (/^[01]$/.test(String(device.groupControlFlg))) return []
  const {productId, channelNum, channelList, apList} = device
  const channels = !productId && Number(channelNum) > 1 ? subjectsOf<BasicDevice>(channelList) : []
  return [device, ...[...channels, ...subjectsOf<BasicDevice>(apList)].map(part => ({...device, ...part}))]
}
