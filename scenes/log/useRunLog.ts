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

interface LogState extends LogPages {
  status: 'loading' | 'ready' | 'failed'
}

export type RunLog = ReturnType<typeof useRunLog>

/** Loads the log of a home page by page. */
export function useRunLog(familyId: string) {
  const [log, setLog] = useState<LogState>({days: [], hasMore: false, status: 'loading'})
  const startRequest = useRaceGuard()
  /**
   * Whether the user has reached the end of the list and is waiting for the next page. The list reports this only once,
   * so a load from the start that is in progress or comes next also fetches that page.
   */
  const wantsMore = useRef(false)

  /**
   * Shows the pages that `fetch` returns, unless a newer load replaces this one. After a failure, the shown runs stay,
   * and a toast says so unless `quiet` is set. Resolves to whether the load has failed.
   */
  async function load(fetch: (isNewest: () => boolean) => Promise<LogPages>, {quiet = false} = {}): Promise<boolean> {
    const isNewest = startRequest()
    setLog(now => ({...now, status: 'loading'}))
    try {
      const loaded = await fetch(isNewest)
      if (!isNewest()) return false
      wantsMore.current = false
      setLog({...loaded, status: 'ready'})
      return false
    } catch (failure) {
      reportError(failure)
      if (!isNewest()) return false
      setLog(now => ({...now, status: 'failed'}))
      if (log.days.length > 0 && !quiet) Toast.info(t('common_network_anomaly'))
      return true
    }
  }

  /** Fetches at least `minRuns` runs from the start of the log, and another page if the user is waiting for it. */
  async function fetchFromStart(minRuns: number, isNewest: () => boolean): Promise<LogPages> {
    let pages = await fetchPage(familyId, [])
    for (let runs = PAGE_SIZE; runs < minRuns && pages.hasMore && isNewest(); runs += PAGE_SIZE)
      pages = await fetchPage(familyId, pages.days)
    const needsNextPage = wantsMore.current && pages.hasMore
    if (!needsNextPage || !isNewest()) return pages
    // Show these pages while the next one is loading.
    setLog({...pages, status: 'loading'})
    return fetchPage(familyId, pages.days)
  }

  async function reload() {
    wantsMore.current = false
    await load(isNewest => fetchFromStart(0, isNewest))
  }
  const refetch = useBackgroundRefetch(
    // The list keeps its scroll position if there are at least as many runs as before.
    () => load(isNewest => fetchFromStart(countRuns(log.days), isNewest), {quiet: true}),
    hasFailed => hasFailed,
  )

  useOnMount(() => void reload())
  useReturn(() => {
    const newestRuns = log.days[0]?.data ?? []
    // A run that was still in progress may have finished by now.
    if (newestRuns.some(run => isInProgress(run.executeStatus))) void refetch()
  })

  return {
    ...log,
    reload,
    refetch: () => void refetch(),
    /** Applies a change to the shown runs immediately, then refetches the log. */
    change(apply: (run: Run) => Run | undefined) {
      setLog(now => ({...now, days: updateRuns(now.days, apply)}))
      void refetch()
    },
    loadMore() {
      if (!log.hasMore) return
      wantsMore.current = true
      if (log.status !== 'loading') void load(() => fetchPage(familyId, log.days))
    },
  }
}

const countRuns = (days: readonly RunDay[]) => days.flatMap(({data}) => data).length

/** Fetches the next page and appends it to the runs that have already been loaded. */
async function fetchPage(familyId: string, after: RunDay[]): Promise<LogPages> {
  if (!isHomeId(familyId)) return {days: [], hasMore: false}
  const page = await getSmartSceneLog({familyId, limit: PAGE_SIZE, logId: getNextCursor(after)})
  return {days: appendPage(after, parseLogDays(page?.executeLogs)), hasMore: isTrue(page?.hasMore)}
}
