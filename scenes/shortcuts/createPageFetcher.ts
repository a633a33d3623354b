import {isTrue} from '@app/runtime/parse/fields'
import {parseRecords} from '../core/parseRecord'
import {queryDeviceBasicInfo} from '../core/services/homeServices'
import {canHaveShortcut} from './buildShortcut'
import type {ShortcutDevice} from './shortcutRecords'

const PAGE_SIZE = 15

export type PageFetcher = ReturnType<typeof createPageFetcher>

/** Creates an object that fetches a home's devices page by page, without those that can't have a shortcut. */
export function createPageFetcher(familyId: string) {
  const seenKeys = new Set<string>()
  let devices: readonly ShortcutDevice[] = []
  let transferStr = ''
  let offset = 0
  let isFetching = false

  async function fetchPage() {
    const response = await queryDeviceBasicInfo({familyId, roomId: '-1', offset, limit: PAGE_SIZE, transferStr})
    const pageDevices = parseRecords<ShortcutDevice>(response?.deviceList)
    offset += pageDevices.length
    transferStr = response?.transferStr ?? ''

    const newDevices = pageDevices.filter(device => !seenKeys.has(getUniqueKey(device)))
    for (const device of newDevices) seenKeys.add(getUniqueKey(device))
    const shownDevices = newDevices.filter(canHaveShortcut)
    devices = [...devices, ...shownDevices]
    // Stop at a page without new devices, or the same page could be requested forever.
    const hasMore = isTrue(response?.hasNextPage) && newDevices.length > 0
    return {hasMore, hasGrown: shownDevices.length > 0}
  }

  return {
    familyId,
    isFetching: () => isFetching,
    /**
     * Fetches pages until there is a new device to show, as a list that doesn't grow wouldn't request the next page.
     * Returns the devices of all pages so far.
     */
    async fetchMore() {
      isFetching = true
      try {
        let page = await fetchPage()
        while (page.hasMore && !page.hasGrown) page = await fetchPage()
        return {devices, hasMore: page.hasMore}
      } finally {
        isFetching = false
      }
    },
  }
}

const getUniqueKey = ({name, deviceId}: ShortcutDevice) => `${name}-${deviceId}`
