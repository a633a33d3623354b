import {fetchPages} from '@app/runtime/screen/fetchPages'
import {parseSubjects} from '../../core/parseSubjects'
import {GetBasicList} from '../../core/services/chatServices'
import type {BasicDevice} from './buildDeviceLink'

interface ListedDevice extends BasicDevice {
  /** "0" or "1" for a group of devices, which is left out of the list. */
  groupControlFlg?: string
  channelList?: readonly BasicDevice[]
  apList?: readonly BasicDevice[]
}

/** Fetches all devices of the user, page by page. Channels and access points become separate rows. */
export async function fetchAllDevices(): Promise<readonly BasicDevice[]> {
  const pages = await fetchPages({
    fetchPage: GetBasicList,
    getNextCursor: ({deviceList, hasNextPage, transferStr}) =>
      Boolean(deviceList?.length) && hasNextPage && transferStr,
  })
  return pages.flatMap(({deviceList}) => parseSubjects<ListedDevice>(deviceList).flatMap(toDeviceRows))
}

function toDeviceRows(device: ListedDevice): readonly BasicDevice[] {
  if (/^[01]$/.test(String(device.groupControlFlg))) return []
  const {productId, channelNum, channelList, apList} = device
  const channels = !productId && Number(channelNum) > 1 ? parseSubjects<BasicDevice>(channelList) : []
  return [device, ...[...channels, ...parseSubjects<BasicDevice>(apList)].map(part => ({...device, ...part}))]
}
