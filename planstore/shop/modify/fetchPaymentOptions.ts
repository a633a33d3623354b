import {isIos} from '@app/runtime/phone/isAndroid'
import {fetchPayType, tryFetchPayType} from '../../common/prices/tryFetchPayType'
import {fetchAppStoreState} from '../../core/appStore/appStore'
import type {Id} from '../../core/types'

/**
 * Fetches how the change of a plan can be paid for. On iOS, App Store plans are changed in the App Store, and others
 * outside it. `reportFailure` writes to the error log.
 */
export async function fetchPaymentOptions(strategyId: Id, reportFailure: (type: string, failure: unknown) => void) {
  // On Android, a failed lookup is ignored, because hardly any plan there was bought in the App Store.
  const payType = await (isIos() ? fetchPayType(strategyId) : tryFetchPayType(strategyId))
  const isAppStorePlan = payType === 'appStore'
  const isWithoutAppStore = isIos() && !isAppStorePlan
  const appStore = await fetchAppStoreState({isWithoutAppStore})
  const inAppStore = appStore.appleFlag === 1
  if (isAppStorePlan && !inAppStore) {
    const failure = new Error('The plan was bought in the App Store, which is unavailable')
    reportFailure('iOS IAP plan change on app without IAP support', failure)
    // If the new plan were paid in another way, the App Store would keep charging for the old one.
    throw failure
  }
  return {
    /** Whether an iOS user pays outside the App Store. */
    isWithoutAppStore,
    /** Whether the App Store makes the change. */
    inAppStore,
    isNewAppleId: appStore.isNewAppleId,
  }
}
