import {openUnseenPurchaseResult} from '@app/payment/result/openUnseenPurchaseResult'
import {t} from '@app/runtime/i18n/t'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import {withLoading} from '../core/loading'
import {showFailure} from '../core/showFailure'
import type {useLoadReport} from '../core/track/useLoadReport'

interface UpgradeOffersOptions<T> {
  /** Loads the available upgrades, or undefined if there are none. `shown` is the data currently on the screen. */
  load(shown: T | undefined): Promise<T | undefined>
  report: Pick<ReturnType<typeof useLoadReport>, 'loadEnded'>
  leave(): void
}

/** Delay in milliseconds before the screen closes, so that the user can read the error. */
const TOAST_READING_MS = 1500

/** Loads the offers of an upgrade screen, and reloads them whenever the user returns, as the plan may have changed. */
export function useUpgradeOffers<T>({load, report, leave}: UpgradeOffersOptions<T>) {
  const navigation = useNavigation()
  const root = useRoot()
  const {data, status, reload, change} = useLoad<T | undefined>({
    async load(_show, shown) {
      if (!shown) return withLoading(load(undefined))
      return (await load(shown)) ?? ((await openUnseenPurchaseResult()) ? shown : undefined)
    },
    reloadOnFocus: true,
    onLoaded(found) {
      report.loadEnded(true)
      if (!found && root.isInFront) leave()
    },
    onFailed(failure) {
      report.loadEnded(false)
      if (!data) showFailure(failure, t('error.operateFail'))
    },
  })
  const hasFailed = status === 'failed'
  const isEmpty = hasFailed && !data
  const close = useEffectEvent(leave)
  useEffect(() => {
    if (!isEmpty) return
    // If there is a screen below, the toast stays visible above it, so there is no need to wait.
    const timer = setTimeout(() => close(), navigation.canGoBack() ? 0 : TOAST_READING_MS)
    return () => clearTimeout(timer)
  }, [isEmpty, navigation])
  return {
    data,
    isBusy: status === 'loading',
    /** Whether the last load failed, in which case the data may be outdated. */
    hasFailed,
    retry: () => void reload(),
    updateUpgrades: (news: Partial<T>) => change(data => data && {...data, ...news}),
  }
}
