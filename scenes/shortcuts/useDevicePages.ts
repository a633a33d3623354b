import {reportError} from '@app/runtime/errors/reportError'
import {isTrue} from '@app/runtime/read/fields'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {readRows} from '../core/readRow'
import {queryDeviceBasicInfo} from '../core/services/homeServices'
import {isForShortcuts, type ShortcutDevice} from './shortcutRecords'

const PAGE = 15

interface Pages {
  familyId: string
  status: 'loading' | 'ready' | 'failed'
  devices: readonly ShortcutDevice[]
  hasMore: boolean
}

/** Fetches the devices of a home that can have a shortcut, page by page. */
export function useDevicePages(familyId: string) {
  const nothing: Pages = {familyId, status: 'loading', devices: [], hasMore: true}
  const [known, setKnown] = useState(nothing)
  const reader = useRef<ReturnType<typeof createReader>>(undefined)
  const pages = known.familyId === familyId ? known : nothing

  async function ask() {
    if (!familyId || familyId === '-1') return setKnown({...nothing, status: 'ready', hasMore: false})
    if (reader.current?.familyId !== familyId) reader.current = createReader(familyId)
    const ours = reader.current
    if (ours.isReading()) return
    setKnown({...pages, status: 'loading'})
    try {
      const read = await ours.next()
      if (ours === reader.current) setKnown({familyId, status: 'ready', ...read})
    } catch (failure) {
      reportError(failure)
      if (ours === reader.current) setKnown(known => ({...known, status: 'failed'}))
    }
  }

  const start = useEffectEvent(ask)
  // biome-ignore lint/correctness/useExhaustiveDependencies: fetches again when the home changes
  useEffect(() => void start(), [familyId])
  return {...pages, ask}
}

/** Creates a reader that fetches the device list of a home page by page. */
function createReader(familyId: string) {
  const seen = new Set<string>()
  let devices: readonly ShortcutDevice[] = []
  let transferStr = ''
  let offset = 0
  let isReading = false

  async function readPage() {
    const reply = await queryDeviceBasicInfo({familyId, roomId: '-1', offset, limit: PAGE, transferStr})
    const received = readRows<ShortcutDevice>(reply?.deviceList)
    const fresh = received.filter(device => !seen.has(keyOf(device)))
    for (const device of fresh) seen.add(keyOf(device))
    offset += received.length
    transferStr = reply?.transferStr ?? ''
    const shown = fresh.filter(isForShortcuts)
    devices = [...devices, ...shown]
    // Stop at a page without new devices, or the same page could be requested forever.
    const hasMore = isTrue(reply?.hasNextPage) && fresh.length > 0 && devices.length > 0
    return {hasMore, hasGrown: shown.length > 0}
  }

  return {
    familyId,
    isReading: () => isReading,
    /** Fetches pages until there is a new device to show: a list that doesn't grow wouldn't request the next page. */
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

const keyOf = ({name, deviceId}: ShortcutDevice) => `${name}-${deviceId}`
