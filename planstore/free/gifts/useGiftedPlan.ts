import {useLeave} from '@app/runtime/plugin/useLeave'
import {isRefusal} from '@app/runtime/request/isRefusal'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useRoute} from '@react-navigation/native'
import {withLoading} from '../../core/loading'
import {useNavigate} from '../../core/navigation'
import {fetchPlanDetail} from '../../core/services/plans'
import type {useLoadReport} from '../../core/track/useLoadReport'
import type {Id} from '../../core/types'
import {usePlanChangeListener} from '../../core/usePlanChangeListener'

/**
 * Loads a plan that the user has received as a gift. If they can't activate it here, opens the plan's own screen or
 * closes this one.
 */
export function useGiftedPlan(strategyId: Id | undefined, report: ReturnType<typeof useLoadReport>) {
  const {name, params} = useRoute()
  const go = useNavigate()
  const leave = useLeave()
  const openPlanScreen = () => go({route: 'vipStrategyStrategyDetail', params: {strategyId}, how: 'replace'})

  const gift = useLoad({
    async load() {
      // This text is for the error log, where the route helps to find out why the plan ID is missing. It's thrown as a
      // string, because the log would put "Error:" in front of an error's message.
      if (!strategyId) throw JSON.stringify({ext: params, page: name, error: 'GiftStrategy less strategyId'})
      const {strategyInfo} = await withLoading(fetchPlanDetail(strategyId))
      return strategyInfo
    },
    reloadOnFocus: true,
    onLoaded({bindDeviceNum}) {
      report.loadEnded(true)
      // The user may tap the gift message again after activating the plan. Open the plan then, as activating it again
      // would take it away from its camera.
      if (bindDeviceNum) openPlanScreen()
    },
    onFailed(failure) {
      report.loadEnded(false)
      if (!strategyId) {
        leave()
        return
      }
      // The server refused, for example because the plan belongs to another user. The plan's own screen reports it.
      if (!gift.data && isRefusal(failure)) openPlanScreen()
    },
  })
  usePlanChangeListener(() => void gift.reload())

  const isActivated = Boolean(gift.data?.bindDeviceNum)
  return {plan: isActivated ? undefined : gift.data, status: gift.status, reload: gift.reload}
}
