import {parseFlag} from '@app/runtime/parse/fields'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useReturn} from '@app/runtime/screen/useReturn'
import type {MyPlan} from '../../common/plans/parseMyPlans'
import {useOnLoadEnded} from '../../core/lists/useOnLoadEnded'
import {usePagedList} from '../../core/lists/usePagedList'
import {fetchPopRemind} from '../../core/services/plans'
import {useLoadReport} from '../../core/track/useLoadReport'
import {usePlanChangeListener} from '../../core/usePlanChangeListener'
import {fetchMyPlansPage} from './fetchMyPlansPage'

/** Loads the user's active and unused plans, and refetches them on every visit. */
export function useMyPlans() {
  const report = useLoadReport({screen: 'vMyStrategyList'})
  const using = usePagedList<MyPlan>({read: ({rows}) => fetchMyPlansPage('using', rows)})
  const waiting = usePagedList<MyPlan>({read: ({rows}) => fetchMyPlansPage('waiting', rows)})
  const {data: popRemind = false} = useLoad({
    async load() {
      const response = await fetchPopRemind()
      return parseFlag(response.popRemind)
    },
    reloadOnFocus: true,
  })
  function reload() {
    void using.reload()
    void waiting.reload()
  }
  useReturn(reload)
  usePlanChangeListener(reload)

  useOnLoadEnded([using, waiting], report.loadEnded)
  return {lists: {using, waiting}, popRemind, reportView: report.viewed}
}
