import {toRecords} from '@app/runtime/parse/toRecords'
import {fetchPages} from '@app/runtime/screen/fetchPages'
import {parseSubjects} from '../../core/parseSubjects'
import {GetBasicList} from '../../core/services/chatServices'
import type {Subject} from '../../core/types'
import {type BasicDevice, buildDeviceLink} from './buildDeviceLink'

interface ListedDevice extends BasicDevice {
  /** "0" or "1" for a group of devices, which is left out of the list. */
  groupControlFlg?: string
  channelList?: readonly BasicDevice[]
  apList?: readonly BasicDevice[]
}

/** Fetches all devices of the user, page by page. Channels and access points become separate rows. */
export async function fetchAllDevices(): Promise<readonly Subject[]> {
  const found: BasicDevice[] = []
  await fetchPages(
    GetBasicList,
    ({deviceList, hasNextPage, transferStr}) => Boolean(deviceList?.length) && hasNextPage && transferStr,
    page => found.push(...toRecords<ListedDevice>(page?.deviceList).flatMap(listDeviceWithParts)),
  )
  const devices = found.map(device => ({...device, url: buildDeviceLink(device)}))
  return parseSubjects(devices, 'device')
}

/** Returns a device, followed by its channels and access points, or nothing for a group of devices. */
function listDeviceWithParts(device: ListedDevice): readonly BasicDevice[] {
  if (/^[01]$/.test(String(device.groupControlFlg))) return []
  const {productId, channelNum, channelList, apList} = device
  const channels = !productId && Number(channelNum) > 1 ? toRecords(channelList) : []
  const parts = [...channels, ...toRecords(apList)]
  return [device, ...parts.map(part => ({...device, ...part}))]
}
