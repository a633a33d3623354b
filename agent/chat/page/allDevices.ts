import {readPages} from '@app/runtime/screen/readPages'
import {GetBasicList} from '../../core/services/chatServices'
import {subjectsOf} from '../../core/subjectsOf'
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
