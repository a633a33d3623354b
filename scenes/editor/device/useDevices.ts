import {fetchPages} from '@app/runtime/screen/fetchPages'
import {useLoad} from '@app/runtime/screen/useLoad'
import {parseRecords} from '../../core/parseRecord'
import {readScreenFamily} from '../../core/screenFamily'
import {getSmartDevicePage, getStatusDevice} from '../../core/services/sceneServices'
import type {DeviceRecord} from '../../core/types'
import {DeviceUse} from './deviceUse'

const PAGE_SIZE = 32
const noDevices: readonly DeviceRecord[] = []

/** Fetches the home's devices that support the given use, and shows them page by page. */
export function useDevices(type: DeviceUse) {
  const {data, status, reload} = useLoad<readonly DeviceRecord[]>({
    delaysFailure: true,
    async load({show}) {
      const {familyId} = readScreenFamily()
      // Unlike the other lists, this one doesn't stay visible during a reload.
      if (type === DeviceUse.Status) show(noDevices)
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
  return {devices: data ?? noDevices, status, reload}
}

const toDeviceList = (pages: readonly {item?: DeviceRecord[]}[]) => pages.flatMap(({item}) => parseRecords(item))
