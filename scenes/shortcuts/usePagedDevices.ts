import {reportError} from '@app/runtime/errors/reportError'
import {isTrue} from '@app/runtime/parse/fields'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {parseRecords} from '../core/parseRecord'
import {NO_HOME_ID} from '../core/screenFamily'
import {queryDeviceBasicInfo} from '../core/services/homeServices'
import {canHaveShortcut, type ShortcutDevice} from './shortcutRecords'

const PAGE_SIZE = 15

interface Pages {
  familyId: string
  status: 'loading' | 'ready' | 'failed'
  devices: readonly ShortcutDevice[]
  hasMore: boolean
}

/** Fetches a home's devices page by page, without those that can't have a shortcut. */
export function usePagedDevices(familyId: string) {
  const initialPages: Pages = {familyId, status: 'loading', devices: [], hasMore: true}
  const [loadedPages, setKnown] = useState(initialPages)
  const reader = useRef<ReturnType<typeof createPageFetcher>>(undefined)
  const pages = loadedPages.familyId === familyId ? loadedPages : initialPages

  async function loadMore() {
    if (!familyId || familyId === NO_HOME_ID) return setKnown({...initialPages, status: 'ready', hasMore: false})
    if (reader.current?.familyId !== familyId) reader.current = createPageFetcher(familyId)
    const currentReader = reader.current
    if (currentReader.isReading()) return
    setKnown({...pages, status: 'loading'})
    try {
      const read = await currentReader.next()
      if (currentReader === reader.current) setKnown({familyId, status: 'ready', ...read})
    } catch (failure) {
      reportError(failure)
      if (currentReader === reader.current) setKnown(loadedPages => ({...loadedPages, status: 'failed'}))
    }
  }

  const start = useEffectEvent(loadMore)
  // biome-ignore lint/correctness/useExhaustiveDependencies: fetches again when the home changes
  useEffect(() => void start(), [familyId])
  return {...pages, loadMore}
}

/** Creates an object that fetches a home's devices page by page. */
function createPageFetcher(familyId: string) {
  const seen = new Set<string>()
  let devices: readonly ShortcutDevice[] = []
  let transferStr = ''
  let offset = 0
  let isReading = false

  async function readPage() {
    const reply = await queryDeviceBasicInfo({familyId, roomId: '-1', offset, limit: PAGE_SIZE, transferStr})
    const received = parseRecords<ShortcutDevice>(reply?.deviceList)
    const fresh = received.filter(device => !seen.has(getUniqueKey(device)))
    for (const device of fresh) seen.add(getUniqueKey(device))
    offset += received.length
    transferStr = reply?.transferStr ?? ''
    const shown = fresh.filter(canHaveShortcut)
    devices = [...devices, ...shown]
    // Stop at a page without new devices, or the same page could be requested forever.
    const hasMore = isTrue(reply?.hasNextPage) && fresh.length > 0
    return {hasMore, hasGrown: shown.length > 0}
  }

  return {
    familyId,
    isReading: () => isReading,
    /**
     * Fetches pages until there is a new device to show, as a list that doesn't grow wouldn't request the next page.
     */
    async next() {
      isReading = true
      try {
        let page = await readPage()
        while (page.hasMore && !page.hasGrown) page = await readPage()
        return {devices, hasMore: page.hasMore}
      } finally {
        isReading = false
      }
    },
  }
}

const getUniqueKey = ({name, deviceId}: ShortcutDevice) => `${name}-${deviceId}`
