import {openUnseenPurchaseResult} from '@app/payment/result/openUnseenPurchaseResult'
import {t} from '@app/runtime/i18n/t'
import {isSameId} from '@app/runtime/parse/isSameId'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {useLoad} from '@app/runtime/screen/useLoad'
import {EXPLANATION_SECONDS, toast} from '@app/ui/toast'
import {useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import type {CurrentOffers} from '../common/pay/order/isOfferStillValid'
import {toPriceTag} from '../common/prices/toPriceTag'
import {withLoading} from '../core/loading'
import {showFailure} from '../core/showFailure'
import type {useLoadReport} from '../core/track/useLoadReport'
import {RenewsInAppStoreError} from './fetchUpgrades'
import type {PricedGoods} from './upgradeGoods'

interface UpgradeOffersOptions<T> {
  /** Loads the available upgrades, or undefined if there are none. `shown` is the data currently on the screen. */
  load(shown: T | undefined): Promise<T | undefined>
  /** Returns the offers on sale, with what each costs now. */
  getPricedOffers(data: T): PricedGoods[]
  report: Pick<ReturnType<typeof useLoadReport>, 'loadEnded'>
  leave(): void
}

/** State of the offers on an upgrade screen. `T` is the type of the loaded data. */
interface UpgradeOffersState<T> {
  data?: T | undefined
  /** Whether the last load failed, in which case the data may be outdated. */
  hasFailed: boolean
  currentOffers: CurrentOffers
  /** Replaces some fields of the loaded data. */
  updateUpgrades(changes: Partial<T>): void
}

/**
 * Loads the offers of an upgrade screen, and reloads them whenever the user returns, as the plan may have changed. The
 * screen closes if there are no upgrades or if the first load fails.
 */
export function useUpgradeOffers<T>({
  load,
  getPricedOffers,
  report,
  leave,
}: UpgradeOffersOptions<T>): UpgradeOffersState<T> {
  const root = useRoot()
  const {data, status, reload, change} = useLoad<T | undefined>({
    async load({shownData}) {
      if (!shownData) return withLoading(load(undefined))
      const upgrades = await load(shownData)
      if (upgrades) return upgrades
      // There may be no upgrades left because the user has just bought one. If its result opens, stay open below it.
      const hasUnseenPurchase = await openUnseenPurchaseResult()
      return hasUnseenPurchase ? shownData : undefined
    },
    reloadOnFocus: true,
    onLoaded(upgrades) {
      report.loadEnded(true)
      // If another page covers this one, stay open. The offers are reloaded when the user returns.
      if (!upgrades && root.isInFront) leave()
    },
    onFailed(failure) {
      report.loadEnded(false)
      if (data) return
      if (failure instanceof RenewsInAppStoreError) {
        toast.info(t('service_ios_update_new_plan_popup'), EXPLANATION_SECONDS)
      } else {
        showFailure(failure, t('error.operateFail'))
      }
    },
  })
  const hasFailed = status === 'failed'
  useCloseAfterFailure(hasFailed && !data, leave)
  return {
    data,
    hasFailed,
    currentOffers: {
      isBusy: status === 'loading',
      getPriceTag({goodsId}) {
        // After a failed reload, the data may be outdated, so nothing is sold until a retry succeeds.
        if (!data || hasFailed) return undefined
        const offer = getPricedOffers(data).find(({goods}) => isSameId(goods.goodsId, goodsId))
        return offer && toPriceTag(offer.goods, offer.now)
      },
      refetch: () => void reload(),
    },
    updateUpgrades: changes => change(current => current && {...current, ...changes}),
  }
}

/** Delay in milliseconds before the screen closes, so that the user can read the error. */
const TOAST_READING_MS = 1500

function useCloseAfterFailure(hasNothingToShow: boolean, leave: () => void) {
  const navigation = useNavigation()
  const close = useEffectEvent(leave)
  useEffect(() => {
    if (!hasNothingToShow) return
    // If there is a screen below, the toast stays visible above it, so there is no need to wait.
    const delay = navigation.canGoBack() ? 0 : TOAST_READING_MS
    const timer = setTimeout(() => close(), delay)
    return () => clearTimeout(timer)
  }, [hasNothingToShow, navigation])
}
