import {isTrue} from '@app/runtime/parse/fields'
import {useLoad} from '@app/runtime/screen/useLoad'
import {parseRecords} from '../core/parseRecord'
import {isHomeId} from '../core/screenFamily'
import {queryDeviceBasicInfo} from '../core/services/homeServices'
import {canHaveShortcut} from './buildShortcut'
import type {ShortcutDevice} from './shortcutRecords'

/** Devices of all pages so far, including those that can't have a shortcut, and where the next page starts. */
interface DevicePages {
  devices: readonly ShortcutDevice[]
  hasMore: boolean
  offset: number
  transferStr: string
}

const PAGE_SIZE = 15

const noPages: DevicePages = {devices: [], hasMore: false, offset: 0, transferStr: ''}

/** Loads a home's devices page by page, without those that can't have a shortcut. */
export function usePagedDevices(familyId: string) {
  const {
    data: pages = noPages,
    status,
    reload,
  } = useLoad<DevicePages>({
    key: familyId,
    load: ({shownData = noPages, show}) => fetchMoreDevices(familyId, shownData, show),
  })
  async function loadMore() {
    if (status !== 'loading') await reload()
  }
  return {status, devices: pages.devices.filter(canHaveShortcut), hasMore: pages.hasMore, loadMore}
}

/** Fetches pages until there is a new device to show, as a list that doesn't grow wouldn't request the next page. */
async function fetchMoreDevices(
  familyId: string,
  pages: DevicePages,
  show: (pages: DevicePages) => void,
): Promise<DevicePages> {
  if (!isHomeId(familyId)) return noPages
  const morePages = await fetchNextPage(familyId, pages)
  const newDevices = morePages.devices.slice(pages.devices.length)
  if (newDevices.some(canHaveShortcut) || !morePages.hasMore) return morePages
  // If the next request fails, a retry continues after this page.
  show(morePages)
  return fetchMoreDevices(familyId, morePages, show)
}

/** Fetches the next page and appends its devices to those of the pages before. */
async function fetchNextPage(familyId: string, {devices, offset, transferStr}: DevicePages): Promise<DevicePages> {
  const response = await queryDeviceBasicInfo({familyId, roomId: '-1', offset, limit: PAGE_SIZE, transferStr})
  const pageDevices = parseRecords<ShortcutDevice>(response?.deviceList)
  const knownKeys = new Set(devices.map(getUniqueKey))
  const newDevices = pageDevices.filter(device => !knownKeys.has(getUniqueKey(device)))
  return {
    devices: [...devices, ...newDevices],
    // Stop at a page without new devices, or the same page could be requested forever.
    hasMore: isTrue(response?.hasNextPage) && newDevices.length > 0,
    offset: offset + pageDevices.length,
    transferStr: response?.transferStr ?? '',
  }
}

const getUniqueKey = ({name, deviceId}: ShortcutDevice) => `${name}-${deviceId}`
