import {exactDeviceKey} from '../cameraKeys'
import {groupLenses, hasSeveralLenses} from '../devices'
import type {Device} from '../types'

/** Page of the server's camera list, with one row per lens. */
export interface CameraPage {
  rows: Device[]
  /** Cameras whose other lenses may be on the next page. They aren't shown until that page has loaded. */
  idsToHoldBack: string[]
  /** Set for a cached page, whose rows are already sorted. */
  isCached?: true
}

/**
 * Returns the IDs of the cameras whose other lenses may be on the next page: the last camera of each list in the
 * response, if it has several lenses.
 */
export const getCameraIdsToHoldBack = (...lists: Device[][]): string[] =>
  lists.flatMap(list => {
    const last = list.at(-1)
    return last && hasSeveralLenses(last) ? [last.deviceId] : []
  })

/**
 * Merges the lenses from all pages into one row per camera, on the page of its first lens. If there is a next page, the
 * last page's `idsToHoldBack` are left out. `order` sorts each page by itself, so that no row moves when another page
 * loads.
 */
export function mergeCameraPages(
  pages: readonly CameraPage[],
  hasNext: boolean,
  order: (cameras: Device[]) => Device[],
): Device[] {
  const heldBackIds = hasNext ? (pages.at(-1)?.idsToHoldBack ?? []) : []
  const lenses = pages.flatMap(({rows}) => rows).filter(({deviceId}) => !heldBackIds.includes(deviceId))
  const unplacedCameras = new Map(groupLenses(lenses, 'atFirstLens').map(camera => [getCameraKey(camera), camera]))

  const sortedCameras: Device[] = []
  for (const {rows, isCached} of pages) {
    const pageCameras: Device[] = []
    for (const key of rows.map(getCameraKey)) {
      const camera = unplacedCameras.get(key)
      // The camera is held back, or an earlier row has already placed it.
      if (!camera) continue
      pageCameras.push(camera)
      unplacedCameras.delete(key)
    }
    sortedCameras.push(...(isCached ? pageCameras : order(pageCameras)))
  }
  return sortedCameras
}

/** Returns a key that is the same for all lenses of a camera. */
const getCameraKey = (camera: Device) => (hasSeveralLenses(camera) ? camera.deviceId : exactDeviceKey(camera))
