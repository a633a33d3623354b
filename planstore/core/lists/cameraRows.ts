import {groupLenses, string2bool} from '../devices'
import type {Device} from '../types'

/** Page of the server's camera list, with one row per lens. */
export interface CameraPage {
  rows: Device[]
  /** IDs of the cameras at the end of the page, which may have more lenses on the next page. */
  open: string[]
  /** Set for a cached page, whose rows are already sorted. */
  isKept?: true
}

/** Returns the IDs of the cameras at the end of each list, if they have several lenses. */
export const lastCameras = (...lists: Device[][]): string[] =>
  lists.flatMap(list => {
    const last = list.at(-1)
    return last && string2bool(last.isMultiCamera) ? [last.deviceId] : []
  })

/**
 * Merges the lenses from all pages into one row per camera, on the page of its first lens. A camera that may have more
 * lenses on the next page is held back until that page has loaded. `order` sorts each page by itself, so that no row
 * moves when another page loads.
 */
export function cameraRows(
  pages: readonly CameraPage[],
  hasNext: boolean,
  order: (cameras: Device[]) => Device[],
): Device[] {
  const waiting = hasNext ? (pages.at(-1)?.open ?? []) : []
  const all = pages.flatMap(({rows}) => rows).filter(({deviceId}) => !waiting.includes(deviceId))
  const cameras = new Map(groupLenses(all, 'inPlace').map(camera => [nameOf(camera), camera]))
  return pages.flatMap(({rows, isKept}) => {
    const own = rows.flatMap(row => {
      const camera = cameras.get(nameOf(row))
      cameras.delete(nameOf(row))
      return camera ?? []
    })
    return isKept ? own : order(own)
  })
}

/** Returns a key that is the same for all lenses of a camera. */
const nameOf = ({deviceId, channelId, productId, isMultiCamera}: Device) =>
  string2bool(isMultiCamera) ? deviceId : [deviceId, channelId, productId].join('/')
