import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {isTrue} from '@app/runtime/parse/fields'
import {useBackgroundRefetch} from '@app/runtime/screen/useBackgroundRefetch'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {useReturn} from '@app/runtime/screen/useReturn'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {isInProgress} from '../core/executeStatus'
import {isHomeId} from '../core/screenFamily'
import {getSmartSceneLog} from '../core/services/logServices'
import {appendPage, getNextCursor, PAGE_SIZE, parseLogDays, type Run, type RunDay, updateRuns} from './runLog'

interface Log {
  days: RunDay[]
  /** Whether there are older runs. */
  hasMore: boolean
  status: 'loading' | 'ready' | 'failed'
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
   * Fetches the page after `before`. If the user has already reached the end of the first page, also fetches the second
   * one.
   */
  async function read(before: RunDay[], isNewest: () => boolean, shown: number) {
    let loaded = await fetchPage(familyId, before)
    // In a quiet refetch, load as many runs as were shown, to keep the scroll position.
    for (let runs = PAGE_SIZE; runs < shown && loaded.hasMore && isNewest(); runs += PAGE_SIZE)
      loaded = await fetchPage(familyId, loaded.days)
    if (before.length > 0 || !wantsMore.current || !loaded.hasMore || !isNewest()) return loaded
    setLog({...loaded, status: 'loading'})
    return fetchPage(familyId, loaded.days)
  }

  /** Loads the page after the given days, replacing a load in progress. The shown runs stay if it fails. */
  async function load(before: RunDay[], quiet = false) {
    const isNewest = startRequest()
    const shown = quiet ? log.days.flatMap(({data}) => data).length : 0
    setLog(now => ({...now, status: 'loading'}))
    try {
      const loaded = await read(before, isNewest, shown)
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
  const refetch = useBackgroundRefetch(
    () => load([], true),
    isLoaded => !isLoaded,
  )

  const start = useEffectEvent(() => load([]))
  useEffect(() => void start(), [])
  // If a recent run was still in progress, refetch the log, as it may have finished by now.
  useReturn(() => {
    if (log.days[0]?.data.some(run => isInProgress(run.executeStatus))) void refetch()
  })

  return {
    ...log,
    async reload() {
      wantsMore.current = false
      await load([])
    },
    /** Applies a change to the shown runs immediately, then refetches the log. */
    change(apply: (run: Run) => Run | undefined) {
      setLog(now => ({...now, days: updateRuns(now.days, apply)}))
      void refetch()
    },
    loadMore() {
      if (!log.hasMore) return
      wantsMore.current = true
      if (log.status !== 'loading') void load(log.days)
    },
  }
}

async function fetchPage(familyId: string, before: RunDay[]) {
  if (!isHomeId(familyId)) return {days: [], hasMore: false}
  const page = await getSmartSceneLog({familyId, limit: PAGE_SIZE, logId: getNextCursor(before)})
  return {days: appendPage(before, parseLogDays(page?.executeLogs)), hasMore: isTrue(page?.hasMore)}
}
