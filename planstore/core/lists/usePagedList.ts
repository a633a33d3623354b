import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useState, useSyncExternalStore} from 'react'
import {createPagedList, type PagedListSnapshot, type PageSource} from './createPagedList'

export interface PagedList<T> extends PagedListSnapshot<T> {
  reload(): Promise<void>
  more(): Promise<void>
  /** Retries the page that failed to load. */
  retry(): Promise<void>
}

/**
 * Paged list that loads its first page on mount and further pages on demand. To switch to another camera or tab, give
 * the component a new `key`.
 */
export function usePagedList<T>(source: PageSource<T>): PagedList<T> {
  const [list] = useState(() => createPagedList(source.cached))
  const state = useSyncExternalStore(list.subscribe, list.getSnapshot)
  useOnMount(() => void list.reload(source))
  return {...state, reload: () => list.reload(source), more: () => list.more(source), retry: () => list.retry(source)}
}
