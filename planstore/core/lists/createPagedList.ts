import {reportError} from '@app/runtime/errors/reportError'
import {withLoadingIfStale} from '../planChanges'
import type {Page} from './fetchEnoughPages'

/** Number of rows and pages loaded so far, which determines the next page to request. */
export interface PageCursor {
  rows: number
  pages: number
}

export interface PageSource<T> {
  read(cursor: PageCursor): Promise<Page<T>>
  /** Rows cached on the last visit. */
  cached?: Page<T> | undefined
  /** Called with each first page, to cache it for the next visit. */
  writeCache?(page: Page<T>): void
  /**
   * Whether the rows are cameras. Otherwise they are plans, and after a plan change the screen is covered until they
   * are refetched.
   */
  isCameraList?: boolean
}

export interface PagedListSnapshot<T> {
  items: readonly T[]
  hasNext: boolean
  busy: 'first' | 'more' | false
  /** Whether the latest request failed. */
  failed: boolean
  /** Whether the list has been loaded, from the cache or the server. */
  isLoaded: boolean
}

/**
 * Creates a paged list that components can subscribe to. The list is busy from the start, so the caller must reload it
 * right away. A reload makes all earlier requests obsolete, so their responses are dropped.
 */
export function createPagedList<T>(cached?: Page<T>) {
  let state: PagedListSnapshot<T> = {
    items: cached?.items ?? [],
    hasNext: cached?.hasNext ?? false,
    busy: 'first',
    failed: false,
    isLoaded: Boolean(cached),
  }
  /** Number of server pages that the fetched rows come from. */
  let loadedPages = 0
  /** When rows were last fetched, in milliseconds. */
  let readAt = cached ? (cached.readAt ?? 0) : Date.now()
  let latestReloadId = 0
  let failedRequest: 'first' | 'more' = 'first'
  /**
   * Whether the next page was requested before or during a reload. The UI reports only once that the user has reached
   * the end, so the page loads automatically after the reload.
   */
  let isMoreWanted = false
  const listeners = new Set<() => void>()

  function update(change: Partial<PagedListSnapshot<T>>) {
    const fields = Object.keys(change) as (keyof PagedListSnapshot<T>)[]
    const isUnchanged = fields.every(field => change[field] === state[field])
    // Each notification rerenders the components.
    if (isUnchanged) return
    state = {...state, ...change}
    for (const listener of listeners) listener()
  }

  /** Reloads the list. The current rows stay until the first page has loaded. */
  function reload(source: PageSource<T>): Promise<void> {
    latestReloadId++
    if (state.busy === 'more') isMoreWanted = true
    return load('first', source)
  }

  /** Loads the next page, or the one that failed. */
  async function more(source: PageSource<T>): Promise<void> {
    const isReloading = state.busy === 'first' && state.items.length > 0
    isMoreWanted = isReloading
    if (state.busy || !state.hasNext) return
    if (state.failed) await retry(source)
    else await load('more', source)
  }

  /** Repeats the request for the page that failed, unless `more` has just done so. */
  async function retry(source: PageSource<T>): Promise<void> {
    if (state.busy) return
    if (failedRequest === 'first') await reload(source)
    else await load('more', source)
  }

  async function load(request: 'first' | 'more', source: PageSource<T>) {
    const {read, writeCache, isCameraList} = source
    const reloadId = latestReloadId
    const isObsolete = () => reloadId !== latestReloadId
    /** Rows and pages that the requested page is added to. The first page replaces all. */
    const previous = request === 'first' ? {items: [], pages: 0} : {items: state.items, pages: loadedPages}
    update({busy: request, failed: false})
    try {
      const reading = read({rows: previous.items.length, pages: previous.pages})
      const page = await (isCameraList ? reading : withLoadingIfStale(reading, readAt))
      if (isObsolete()) return
      readAt = Date.now()
      loadedPages = previous.pages + (page.pages ?? 1)
      update({items: [...previous.items, ...page.items], hasNext: page.hasNext, busy: false, isLoaded: true})
      if (request !== 'first') return
      writeCache?.(page)
      if (isMoreWanted) await more(source)
    } catch (failure) {
      reportError(failure)
      if (isObsolete()) return
      failedRequest = request
      update({busy: false, failed: true})
    }
  }

  return {
    getSnapshot: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    reload,
    more,
    retry,
  }
}
