import {isTrue} from '@app/runtime/parse/fields'
import {type CameraPage, getCameraIdsToHoldBack} from '../../core/lists/mergeCameraPages'
import {parseCameras} from '../../core/records/parseCamera'
import {getDeviceStrategyStatusPageList} from '../../core/services/device'
import type {Id} from '../../core/types'

/** Fetches a page of the user's cameras with the status of their plans, in the format that `useCameraList` expects. */
export async function fetchCameraPage(
  pageIndex: number,
  limit = 16,
  filter?: {goodsId?: Id; queryAiInsight?: true},
): Promise<{page: CameraPage; hasNext: boolean}> {
  const {deviceList, hasNext} = await getDeviceStrategyStatusPageList({offset: pageIndex * limit, limit, ...filter})
  const rows = parseCameras(deviceList)
  return {page: {rows, idsToHoldBack: getCameraIdsToHoldBack(rows)}, hasNext: isTrue(hasNext)}
}
