import {useReturn} from '@app/runtime/screen/useReturn'
import {fetchCameraPage} from '../../common/devices/fetchCameraPage'
import {caches} from '../../core/caches'
import {useCameraList} from '../../core/lists/useCameraList'
import {parseCameras} from '../../core/records/parseCamera'
import {sortForBuying} from '../../core/sortCameras'
import {usePlanChangeListener} from '../../core/usePlanChangeListener'

/** Maximum number of pages fetched per load, however few cameras they contain. */
const MAX_PAGES = 5

/** Returns the user's cameras that support plans, and refetches them whenever the user returns to the screen. */
export function useSupportedCameras(minRows: number, {usesCache = false}: {usesCache?: boolean} = {}) {
  const list = useCameraList({
    cached: usesCache ? {items: parseCameras(caches.entryDeviceList.read()), hasNext: false} : undefined,
    read: page => fetchCameraPage(page),
    order: cameras => sortForBuying(cameras),
    minRows: {first: minRows, more: minRows},
    maxPages: MAX_PAGES,
    writeCache: ({items}) => caches.entryDeviceList.write(items),
  })
  useReturn(() => void list.reload())
  usePlanChangeListener(() => void list.reload())
  return list
}
