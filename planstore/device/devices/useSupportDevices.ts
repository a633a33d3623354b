import {useReturn} from '@app/runtime/screen/useReturn'
import {getDeviceListByPage} from '../../common/devices/getDeviceListByPage'
import {caches} from '../../core/caches'
import {fillPages} from '../../core/lists/fillPages'
import {usePages} from '../../core/lists/usePages'

/** One load asks no more often, however few cameras a page brings. */
const MOST_PAGES = 5

/** The user's cameras that can have a plan, read anew whenever the user comes back. `want`: rows that one load should bring. */
export function useSupportDevices(want: number, {isKept = false}: {isKept?: boolean} = {}) {
  const kept = isKept ? caches.entryDeviceList.read() : undefined
  const list = usePages({
    cached: kept && {items: kept, hasNext: false},
    read: ({pages}) =>
      fillPages(
        async page => {
          const {devices, hasNextPage} = await getDeviceListByPage(page)
          return {items: devices, hasNext: hasNextPage}
        },
        {want, from: pages, most: MOST_PAGES},
      ),
    keep: ({items}) => caches.entryDeviceList.write(undefined, items),
  })
  useReturn(() => void list.reload())
  return list
}
