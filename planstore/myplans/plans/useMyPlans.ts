import {flag, isTrue} from '@app/runtime/read/fields'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useReturn} from '@app/runtime/screen/useReturn'
import {useEffect, useEffectEvent} from 'react'
import {type HubRow, hubRows} from '../../common/plans/hubRows'
import {usePages} from '../../core/lists/usePages'
import {fetchPopRemind, fetchServicePlanHubPage} from '../../core/services/plans'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useChangedPlans} from '../../core/useChangedPlans'

export type PlanTab = 'using' | 'waiting'

const plansOf = (strategyStatus: PlanTab) => ({
  // The offset counts plans of both kinds together.
  async read({rows}: {rows: number}) {
    const page = await fetchServicePlanHubPage({offset: rows, limit: 10, grade: '', strategyStatus})
    return {items: hubRows(page), hasNext: isTrue(page.hasNext)}
  },
})

/** Loads the user's active and unused plans, and refetches them on every visit. */
export function useMyPlans() {
  const report = useLoadReport({screen: 'vMyStrategyList'})
  const using = usePages<HubRow>(plansOf('using'))
  const waiting = usePages<HubRow>(plansOf('waiting'))
  const {data: popRemind = false} = useLoad({
    load: async () => flag((await fetchPopRemind()).popRemind),
    reloadOnFocus: true,
  })
  function reload() {
    void using.reload()
    void waiting.reload()
  }
  useReturn(reload)
  useChangedPlans(reload)

  const isKnown = using.known && waiting.known
  const hasFailed = using.failed || waiting.failed
  const ended = useEffectEvent(() => report.ended(isKnown))
  useEffect(() => {
    if (isKnown || hasFailed) ended()
  }, [isKnown, hasFailed])
  return {lists: {using, waiting}, popRemind, seen: report.seen}
}
