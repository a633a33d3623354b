import {Toast} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {getSmartSceneLog} from '../core/services/logServices'
import {cursorOf, type RunDay, readDays, withPage} from './runLog'

const PAGE = 12

interface Log {
  days: RunDay[]
  /** There are older runs. */
  hasMore: boolean
  status: 'loading' | 'ready' | 'failed'
}

/** A family's log, page by page. */
export function useLog(familyId: string) {
  const [log, setLog] = useState<Log>({days: [], hasMore: false, status: 'loading'})
  const latest = useRef(0)

  /** Loads the page behind the given days, in place of a load that still runs. A failure leaves what is shown. */
  async function load(before: RunDay[]) {
    const turn = ++latest.current
    setLog(now => ({...now, status: 'loading'}))
    try {
      const loaded = await readPage(familyId, before)
      if (turn === latest.current) setLog({...loaded, status: 'ready'})
    } catch (failure) {
      reportError(failure)
      if (turn !== latest.current) return
      setLog(now => ({...now, status: 'failed'}))
      if (log.days.length > 0) Toast.info(t('common_network_anomaly'))
    }
  }

  const start = useEffectEvent(() => load([]))
  useEffect(() => {
    void start()
    return () => {
      latest.current++
    }
  }, [])

  return {
    ...log,
    reload: () => load([]),
    loadMore() {
      if (log.hasMore && log.status !== 'loading') void load(log.days)
    },
  }
}

async function readPage(familyId: string, before: RunDay[]) {
  const page = await getSmartSceneLog({familyId, limit: PAGE, logId: cursorOf(before)})
  return {days: withPage(before, readDays(page?.executeLogs)), hasMore: page?.hasMore === true}
}
