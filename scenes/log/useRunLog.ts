import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {isTrue} from '@app/runtime/parse/fields'
import {useBackgroundRefetch} from '@app/runtime/screen/useBackgroundRefetch'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {useReturn} from '@app/runtime/screen/useReturn'
import {useRef, useState} from 'react'
import {isInProgress} from '../core/executeStatus'
import {isHomeId} from '../core/screenFamily'
import {getSmartSceneLog} from '../core/services/logServices'
import {appendPage, getNextCursor, PAGE_SIZE, parseLogDays, type Run, type RunDay, updateRuns} from './runLog'

interface LogPages {
  days: RunDay[]
  /** Whether there are older runs. */
  hasMore: boolean
}

export type LogStatus = 'loading' | 'ready' | 'failed'

interface Log extends LogPages {
  status: LogStatus
}

/** Loads the log of a home page by page. */
export function useRunLog(familyId: string) {
  const [log, setLog] = useState<Log>({days: [], hasMore: false, status: 'loading'})
  const startRequest = useRaceGuard()
  /**
   * Whether the user has reached the end of the list. The list reports this only once, so it's remembered while another
   * request is in flight.
   */
  const wantsMore = useRef(false)

  /**
   * Loads the page after the given days, or the log from its start. Replaces a load in progress. If the request fails,
   * the shown runs stay. Returns false after a failure, unless a newer load has replaced this one.
   */
  async function load({after, quiet = false}: {after: RunDay[]; quiet?: boolean}): Promise<boolean> {
    const isNewest = startRequest()
    // In a quiet refetch, load as many runs as are shown, to keep the scroll position.
    const minRuns = quiet ? log.days.flatMap(({data}) => data).length : 0
    setLog(now => ({...now, status: 'loading'}))
    try {
      const loaded = await fetchRuns(after, minRuns, isNewest)
      if (!isNewest()) return true
      wantsMore.current = false
      setLog({...loaded, status: 'ready'})
      return true
    } catch (failure) {
      reportError(failure)
      if (!isNewest()) return true
      setLog(now => ({...now, status: 'failed'}))
      if (log.days.length > 0 && !quiet) Toast.info(t('common_network_anomaly'))
      return false
    }
  }

  /** Fetches the pages for `load`, and one more if the user reaches the end of the list in the meantime. */
  async function fetchRuns(after: RunDay[], minRuns: number, isNewest: () => boolean): Promise<LogPages> {
    const pages = await fetchPages({familyId, after, minRuns, isNewest})
    const isFromStart = after.length === 0
    const needsNextPage = isFromStart && wantsMore.current && pages.hasMore
    if (!needsNextPage || !isNewest()) return pages
    // The user has already reached the end of these pages, so show them and fetch the next one.
    setLog({...pages, status: 'loading'})
    return fetchPage(familyId, pages.days)
  }

  const refetch = useBackgroundRefetch(
    () => load({after: [], quiet: true}),
    isLoaded => !isLoaded,
  )

  useOnMount(() => void load({after: []}))
  useReturn(() => {
    const newestRuns = log.days[0]?.data ?? []
    // A run that was still in progress may have finished by now.
    if (newestRuns.some(run => isInProgress(run.executeStatus))) void refetch()
  })

  return {
    ...log,
    async reload() {
      wantsMore.current = false
      await load({after: []})
    },
    refetch: () => void refetch(),
    /** Applies a change to the shown runs immediately, then refetches the log. */
    change(apply: (run: Run) => Run | undefined) {
      setLog(now => ({...now, days: updateRuns(now.days, apply)}))
      void refetch()
    },
    loadMore() {
      if (!log.hasMore) return
      wantsMore.current = true
      if (log.status !== 'loading') void load({after: log.days})
    },
  }
}

interface PagesOptions {
  familyId: string
  /** Runs that have already been loaded. */
  after: RunDay[]
  minRuns: number
  isNewest(): boolean
}

/** Fetches the next page, and then more until there are `minRuns` runs or a newer request replaces this one. */
async function fetchPages({familyId, after, minRuns, isNewest}: PagesOptions): Promise<LogPages> {
  let pages = await fetchPage(familyId, after)
  for (let runs = PAGE_SIZE; runs < minRuns && pages.hasMore && isNewest(); runs += PAGE_SIZE)
    pages = await fetchPage(familyId, pages.days)
  return pages
}

/** Fetches the next page and appends it to the runs that have already been loaded. */
async function fetchPage(familyId: string, after: RunDay[]): Promise<LogPages> {
  if (!isHomeId(familyId)) return {days: [], hasMore: false}
  const page = await getSmartSceneLog({familyId, limit: PAGE_SIZE, logId: getNextCursor(after)})
  return {days: appendPage(after, parseLogDays(page?.executeLogs)), hasMore: isTrue(page?.hasMore)}
}
