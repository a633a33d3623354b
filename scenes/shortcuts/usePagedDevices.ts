import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {isHomeId} from '../core/screenFamily'
import {createPageFetcher, type PageFetcher} from './createPageFetcher'
import type {ShortcutDevice} from './shortcutRecords'

interface DevicePages {
  familyId: string
  status: 'loading' | 'ready' | 'failed'
  devices: readonly ShortcutDevice[]
  hasMore: boolean
}

/** Loads a home's devices page by page, without those that can't have a shortcut. */
export function usePagedDevices(familyId: string) {
  const initialPages: DevicePages = {familyId, status: 'loading', devices: [], hasMore: true}
  const [latestPages, setPages] = useState(initialPages)
  const latestFetcher = useRef<PageFetcher>(undefined)
  // Right after another home has been selected, `latestPages` is still from the previous one.
  const pages = latestPages.familyId === familyId ? latestPages : initialPages

  async function loadMore() {
    if (!isHomeId(familyId)) return setPages({...initialPages, status: 'ready', hasMore: false})
    if (latestFetcher.current?.familyId !== familyId) latestFetcher.current = createPageFetcher(familyId)
    const fetcher = latestFetcher.current
    if (fetcher.isFetching()) return
    setPages({...pages, status: 'loading'})
    try {
      const fetched = await fetcher.fetchMore()
      if (fetcher === latestFetcher.current) setPages({familyId, status: 'ready', ...fetched})
    } catch (failure) {
      reportError(failure)
      if (fetcher === latestFetcher.current) setPages(latest => ({...latest, status: 'failed'}))
    }
  }

  const loadFirst = useEffectEvent(loadMore)
  // biome-ignore lint/correctness/useExhaustiveDependencies: fetches again when the home changes
  useEffect(() => void loadFirst(), [familyId])
  return {...pages, loadMore}
}
