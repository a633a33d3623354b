import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {verifyOnFailure} from '@app/runtime/request/verifyOnFailure'
import {toast} from '@app/ui/toast'
import {dedupeRequest} from '../../common/buying/dedupeRequest'
import {cloudStrategyStateChange} from '../../core/deviceInfo'
import {withLoading} from '../../core/loading'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {planChanges} from '../../core/planChanges'
import {requestCancelRenew} from '../../core/services/cancelRenewal'
import {type BoundPlan, requestStrategyDetail} from '../../core/services/plans'
import {showFailure} from '../../core/showFailure'
import type {ChangeDetail} from './usePlanDetail'

type RenewingPlan = Pick<BoundPlan, 'operateId' | 'strategyId' | 'bindedDevices'>

/**
 * Cancels a plan's renewal, shows the result and triggers a refetch of the plan in either case. Repeated calls for the
 * same plan share one request. `changeDetail` changes the plan on the screen.
 */
export function cancelRenewal(plan: RenewingPlan, changeDetail: ChangeDetail): Promise<void> {
  const cancellation = dedupeRequest(`endRenewal ${plan.strategyId}`, () => cancelAndShowResult(plan, changeDetail))
  return withLoading(cancellation)
}

async function cancelAndShowResult(plan: RenewingPlan, changeDetail: ChangeDetail): Promise<void> {
  try {
    await sendCancellation(plan)
    // Apply the result at once, so that an older response still in flight can't show the plan as renewing again.
    // Canceling also drops a change of plan scheduled for the next period.
    const canceledFields = {renewFlag: false, subscriptionStatus: 'canceled', downgradeStatus: 0}
    changeDetail(detail => ({...detail, plan: {...detail.plan, ...canceledFields}}))
    toast.info(t('cloudStorageDetail.myUnenabledCloud.success'))
  } catch (failure) {
    reportError(failure)
    showFailure(failure, t('cloudStorageDetail.myUnenabledCloud.failure'))
  }
  // Notify the host, and make the screens that show the plan refetch it.
  cloudStrategyStateChange(plan.bindedDevices.map(camera => pickDeviceRef(camera)))
  planChanges.record(plan.strategyId ?? '')
}

/**
 * Cancels a plan's renewal. Fetches the plan's current order first, because canceling an outdated one has no effect. If
 * the request fails, refetches the plan to check whether the renewal was canceled anyway.
 */
async function sendCancellation({operateId = '', strategyId = ''}: RenewingPlan): Promise<unknown> {
  const fetchPlan = () => requestStrategyDetail({id: strategyId}, {quiet: true})
  async function isCanceled() {
    const {renewFlag} = await fetchPlan()
    return renewFlag === false
  }
  const currentPlan = await fetchPlan()
  const orderNo = currentPlan.operateId || operateId
  const request = requestCancelRenew({operateId: orderNo, strategyType: 'vipStrategy', strategyId})
  return verifyOnFailure(request, isCanceled)
}
