import {fetchPages} from '@app/runtime/screen/fetchPages'
import {useLoad} from '@app/runtime/screen/useLoad'
import {parseRecords} from '../../core/parseRecord'
import {readScreenFamily} from '../../core/screenFamily'
import {getSmartDevicePage, getStatusDevice} from '../../core/services/sceneServices'
import type {DeviceRecord} from '../../core/types'

/** What a device is chosen for. */
export const DeviceUse = {Trigger: 1, Action: 2, Status: 3} as const
export type DeviceUse = (typeof DeviceUse)[keyof typeof DeviceUse]

const PAGE_SIZE = 32
const none: readonly DeviceRecord[] = []

/** Fetches the home's devices that support the given use, and shows them page by page. */
export function useDevices(type: DeviceUse) {
  const {
    data: devices = none,
    status,
    reload,
  } = useLoad<readonly DeviceRecord[]>({
    async load(show) {
      const {familyId} = readScreenFamily()
      if (type === DeviceUse.Status) show(none)
      const pages = await fetchPages({
        fetchPage(transferStr) {
          const page = {familyId, transferStr, limit: PAGE_SIZE}
          return type === DeviceUse.Status
            ? getStatusDevice({...page, smartType: type})
            : getSmartDevicePage({...page, smartType: type})
        },
        getNextCursor: page => page.hasMore && page.transferStr,
        onProgress: pages => show(toDeviceList(pages)),
      })
      return toDeviceList(pages)
    },
  })
  return {devices, status, reload}
}

const toDeviceList = (pages: readonly {item?: DeviceRecord[]}[]) => pages.flatMap(({item}) => parseRecords(item))
