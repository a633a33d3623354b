import type {Device} from '../types'
import type {PageCursor} from './createPagedList'
import {fetchEnoughPages, type Page} from './fetchEnoughPages'
import {type CameraPage, mergeCameraPages} from './mergeCameraPages'
import {type PagedList, usePagedList} from './usePagedList'

interface CameraSource {
  /** Fetches a page from the server. The first page is 0. */
  read(page: number): Promise<{page: CameraPage; hasNext: boolean}>
  /** Sorts the cameras of one page. */
  order(cameras: Device[]): Device[]
  /** Minimum number of rows to load, for the first load and for each later one. */
  minRows?: {first: number; more: number}
  /** Maximum number of server pages to fetch per load. */
  maxPages?: number
  /** Cameras cached on the last visit. */
  cached?: Page<Device> | undefined
  /** Called with the cameras after the first load and every reload, to cache them for the next visit. */
  writeCache?(cameras: Page<Device>): void
}

const keepOrder = (cameras: Device[]) => cameras

/** Paged list of the user's cameras, with one row per camera that includes all its lenses. */
export function useCameraList({
  read,
  order,
  minRows = {first: 1, more: 1},
  maxPages,
  cached,
  writeCache,
}: CameraSource): PagedList<Device> {
  // The items of the list are whole pages, because the lenses of a camera may be on different pages.
  const fetchPages = ({pages}: PageCursor) =>
    fetchEnoughPages(
      async pageIndex => {
        const {page, hasNext} = await read(pageIndex)
        return {items: [page], hasNext}
      },
      {
        from: pages,
        minRows: pages ? minRows.more : minRows.first,
        count: (loadedPages, hasNext) => mergeCameraPages(loadedPages, hasNext, keepOrder).length,
        maxPages,
      },
    )

  const {items: pages, ...list} = usePagedList<CameraPage>({
    isCameraList: true,
    cached: cached && toCachedPages(cached),
    read: fetchPages,
    writeCache: ({items, hasNext}) => writeCache?.({items: mergeCameraPages(items, hasNext, order), hasNext}),
  })
  return {...list, items: mergeCameraPages(pages, list.hasNext, order)}
}

function toCachedPages(cached: Page<Device>): Page<CameraPage> | undefined {
  // Ignore an empty cached list: the user may have added their first camera since.
  if (!cached.items.length) return undefined
  return {...cached, items: [{rows: cached.items, idsToHoldBack: [], isCached: true}]}
}
