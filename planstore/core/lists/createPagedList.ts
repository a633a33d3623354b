import {reportError} from '@app/runtime/errors/reportError'
import {withLoadingIfStale} from '../planChanges'
import type {Page} from './fetchEnoughPages'

/** Number of rows and pages loaded so far, which determines the next page to request. */
export interface PageCursor {
  rows: number
  pages: number
}

export interface PageSource<T> {
  read(held: PageCursor): Promise<Page<T>>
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
  known: boolean
}

/**
 * Creates a paged list that components can subscribe to. A reload makes all earlier requests obsolete, so their
 * responses are dropped. Set `busy` if the first load starts as soon as the list is rendered.
 */
export function createPagedList<T>(cached?: Page<T>, busy: PagedListSnapshot<T>['busy'] = false) {
  let state: PagedListSnapshot<T> = {
    items: cached?.items ?? [],
    hasNext: cached?.hasNext ?? false,
    busy,
    failed: false,
    known: Boolean(cached),
  }
  let pages = cached ? (cached.pages ?? 1) : 0
  let latestLoad = 0
  let readAt = cached ? (cached.readAt ?? 0) : Date.now()
  let failedRequest: 'first' | 'more' = 'first'
  /**
   * Whether the next page was requested before or during a reload. The UI reports only once that the user has reached
   * the end, so the page loads automatically after the reload.
   */
  let isMoreWanted = false
  const listeners = new Set<() => void>()

  function update(change: Partial<PagedListSnapshot<T>>) {
    const next = {...state, ...change}
    // Notify the components only of actual changes, since each notification rerenders them.
    if (next.busy === state.busy && next.failed === state.failed && !change.items) return
    state = next
    for (const listener of listeners) listener()
  }

  async function ask(source: PageSource<T>, busy: 'first' | 'more') {
    const {read, writeCache, isCameraList} = source
    const isFirst = busy === 'first'
    const load = isFirst ? ++latestLoad : latestLoad
    if (isFirst && state.busy === 'more') isMoreWanted = true
    update({busy, failed: false})
    try {
      const reading = read(isFirst ? {rows: 0, pages: 0} : {rows: state.items.length, pages})
      const page = await (isCameraList ? reading : withLoadingIfStale(reading, readAt))
      if (load !== latestLoad) return
      readAt = Date.now()
      pages = (isFirst ? 0 : pages) + (page.pages ?? 1)
      const items = isFirst ? page.items : [...state.items, ...page.items]
      update({items, hasNext: page.hasNext, busy: false, known: true})
      if (isFirst) writeCache?.(page)
      if (isMoreWanted) await more(source)
    } catch (failure) {
      reportError(failure)
      if (load !== latestLoad) return
      failedRequest = busy
      update({busy: false, failed: true})
    }
  }

  async function more(source: PageSource<T>) {
    isMoreWanted = state.busy === 'first' && state.items.length > 0
    if (!state.busy && state.hasNext) await ask(source, state.failed ? failedRequest : 'more')
  }

  return {
    read: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    /** Reloads the list. The current rows stay until the first page has loaded. */
    reload: (source: PageSource<T>) => ask(source, 'first'),
    /** Repeats the request for the page that failed. */
    retry: (source: PageSource<T>) => ask(source, failedRequest),
    /** Loads the next page, or the one that failed. */
    more,
  }
}
