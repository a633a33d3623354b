import {groupLenses, string2bool} from '../devices'
import type {Device} from '../types'

/** A page of the server's list of cameras, lens by lens. */
export interface CameraPage {
  rows: Device[]
  /** The cameras at its end: the next page may bring more of their lenses. */
  open: string[]
  /** Of the last time, when its rows were put in order already. */
  isKept?: true
}

/** The cameras that stand last in the lists of a page, if they have several lenses. */
export const lastCameras = (...lists: Device[][]): string[] =>
  lists.flatMap(list => {
    const last = list.at(-1)
    return last && string2bool(last.isMultiCamera) ? [last.deviceId] : []
  })

/**
 * One row for each camera, with all its lenses that any page brought, on the page of its first one. A camera that may have
 * more of them waits for the next page. `order` is for the rows of one page, so that none moves when another page comes.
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

/** All lenses of a camera have one name. */
const nameOf = ({deviceId, channelId, productId, isMultiCamera}: Device) =>
  string2bool(isMultiCamera) ? deviceId : [deviceId, channelId, productId].join('/')
