import {isTrue, parseFlag} from '@app/runtime/parse/fields'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useReturn} from '@app/runtime/screen/useReturn'
import {useEffect, useEffectEvent} from 'react'
import {type MyPlan, parseMyPlans} from '../../common/plans/parseMyPlans'
import {usePagedList} from '../../core/lists/usePagedList'
import {fetchPopRemind, fetchServicePlanHubPage} from '../../core/services/plans'
import {useLoadReport} from '../../core/track/useLoadReport'
import {usePlanChangeListener} from '../../core/usePlanChangeListener'

export type PlanTab = 'using' | 'waiting'

const createPlansFetcher = (strategyStatus: PlanTab) => ({
  // The offset counts cloud plans and AI insight plans together.
  async read({rows}: {rows: number}) {
    const page = await fetchServicePlanHubPage({offset: rows, limit: 10, grade: '', strategyStatus})
    return {items: parseMyPlans(page), hasNext: isTrue(page.hasNext)}
  },
})

/** Loads the user's active and unused plans, and refetches them on every visit. */
export function useMyPlans() {
  const report = useLoadReport({screen: 'vMyStrategyList'})
  const using = usePagedList<MyPlan>(createPlansFetcher('using'))
  const waiting = usePagedList<MyPlan>(createPlansFetcher('waiting'))
  const {data: popRemind = false} = useLoad({
    load: async () => parseFlag((await fetchPopRemind()).popRemind),
    reloadOnFocus: true,
  })
  function reload() {
    void using.reload()
    void waiting.reload()
  }
  useReturn(reload)
  usePlanChangeListener(reload)

  const isKnown = using.known && waiting.known
  const hasFailed = using.failed || waiting.failed
  const ended = useEffectEvent(() => report.loadEnded(isKnown))
  useEffect(() => {
    if (isKnown || hasFailed) ended()
  }, [isKnown, hasFailed])
  return {lists: {using, waiting}, popRemind, reportView: report.viewed}
}
