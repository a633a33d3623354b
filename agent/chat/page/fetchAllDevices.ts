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

/**
 * Fetches all devices of the user, page by page. Access points and the channels of older-generation recorders become
 * separate rows.
 */
export async function fetchAllDevices(): Promise<readonly Subject[]> {
  const pages = await fetchPages({
    fetchPage: GetBasicList,
    getNextCursor({deviceList, hasNextPage, transferStr}) {
      const isLastPage = !deviceList?.length || !hasNextPage
      return isLastPage ? undefined : transferStr
    },
  })
  const listedDevices = pages.flatMap(page => toRecords<ListedDevice>(page.deviceList))
  const rows = listedDevices.filter(device => !isGroup(device)).flatMap(listDeviceWithParts)
  const rowsWithLinks = rows.map(row => ({...row, url: buildDeviceLink(row)}))
  return parseSubjects(rowsWithLinks, 'device')
}

const isGroup = ({groupControlFlg}: ListedDevice) => ['0', '1'].includes(String(groupControlFlg))

/** Returns a device, followed by its parts. */
function listDeviceWithParts(device: ListedDevice): readonly BasicDevice[] {
  const {productId, channelNum, channelList, apList} = device
  const isOlderRecorder = !productId && Number(channelNum) > 1
  const channels = isOlderRecorder ? toRecords(channelList) : []
  const parts = [...channels, ...toRecords(apList)]
  return [device, ...parts.map(part => ({...device, ...part}))]
}
