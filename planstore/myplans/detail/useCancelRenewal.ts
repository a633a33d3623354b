import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {useOneAtATime} from '../../common/buying/useOneAtATime'
import {cloudStrategyStateChange} from '../../core/deviceInfo'
import {withLoading} from '../../core/loading'
import {requestCancelRenew} from '../../core/services/cancelRenewal'
import {tellFailed} from '../../core/tellFailed'
import type {usePlanDetail} from './usePlanDetail'

/** Ends a plan's renewal, tells the user how that went, and reads the plan anew either way. */
export function useCancelRenewal({change, reload}: Pick<ReturnType<typeof usePlanDetail>, 'change' | 'reload'>) {
  const once = useOneAtATime()
  return (plan: {operateId?: string; strategyId?: string | number; bindedDevices: Parameters<typeof namesOf>[0]}) =>
    once(async () => {
      const {operateId = '', strategyId = '', bindedDevices} = plan
      try {
        await withLoading(requestCancelRenew({operateId, strategyType: 'vipStrategy', strategyId}))
        // An older answer that is still on its way must not offer the renewal again.
        change(shown => ({...shown, plan: {...shown.plan, renewFlag: false, subscriptionStatus: 'canceled'}}))
        toast.info(t('cloudStorageDetail.myUnenabledCloud.success'))
      } catch (failure) {
        reportError(failure)
        tellFailed(failure, t('cloudStorageDetail.myUnenabledCloud.failure'))
      }
      cloudStrategyStateChange(namesOf(bindedDevices))
      void reload()
    })
}

const namesOf = (devices: {deviceId: string; channelId?: string; productId?: string}[]) =>
  devices.map(({deviceId, channelId, productId}) => ({deviceId, channelId, productId}))
