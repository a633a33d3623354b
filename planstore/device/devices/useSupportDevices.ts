import {useReturn} from '@app/runtime/screen/useReturn'
import {readCameraPage} from '../../common/devices/readCameraPage'
import {caches} from '../../core/caches'
import {buyingOrder} from '../../core/devices'
import {useCameraList} from '../../core/lists/useCameraList'
import {readCameras} from '../../core/records/readCamera'
import {useChangedPlans} from '../../core/useChangedPlans'

/** Maximum number of pages fetched per load, however few cameras they contain. */
const MOST_PAGES = 5

/**
 * Returns the user's cameras that support plans, and refetches them whenever the user returns to the screen. `want`:
 * minimum number of rows per load.
 */
export function useSupportDevices(want: number, {isKept = false}: {isKept?: boolean} = {}) {
  const list = useCameraList({
    cached: isKept ? {items: readCameras(caches.entryDeviceList.read()), hasNext: false} : undefined,
    read: place => readCameraPage(place),
    order: cameras => buyingOrder(cameras),
    want: {first: want, more: want},
    most: MOST_PAGES,
    keep: ({items}) => caches.entryDeviceList.write(undefined, items),
  })
  useReturn(() => void list.reload())
  useChangedPlans(() => void list.reload())
  return list
}
