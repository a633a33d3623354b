import {isTrue} from '@app/runtime/read/fields'
import {type CameraPage, lastCameras} from '../../core/lists/cameraRows'
import {readCameras} from '../../core/records/readCamera'
import {getDeviceStrategyStatusPageList} from '../../core/services/device'
import type {Id} from '../../core/types'

/** Fetches a page of the user's cameras with the status of their plans, in the format that `useCameraList` expects. */
export async function readCameraPage(
  place: number,
  limit = 16,
  more?: {goodsId?: Id; queryAiInsight?: true},
): Promise<{page: CameraPage; hasNext: boolean}> {
  const {deviceList, hasNext} = await getDeviceStrategyStatusPageList({offset: place * limit, limit, ...more})
  const rows = readCameras(deviceList)
  return {page: {rows, open: lastCameras(rows)}, hasNext: isTrue(hasNext)}
}
