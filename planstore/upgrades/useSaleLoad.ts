import {isResultDue} from '@app/payment/result/isResultDue'
import {t} from '@app/runtime/i18n/t'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import {withLoading} from '../core/loading'
import {tellFailed} from '../core/tellFailed'
import type {useLoadReport} from '../core/track/useLoadReport'

interface SaleLoad<T> {
  /**
   * Loads what the plan can be upgraded to; undefined if there is nothing. `shown`: what the page has offered so far.
   */
  load(shown: T | undefined): Promise<T | undefined>
  report: Pick<ReturnType<typeof useLoadReport>, 'ended'>
  leave(): void
}

/** Milliseconds that the user has to read the error before the page closes. */
const READING = 1500

/** Loads the offers of an upgrade page. Reloads them whenever the user returns, as the plan may have changed. */
export function useSaleLoad<T>({load, report, leave}: SaleLoad<T>) {
  const navigation = useNavigation()
  const root = useRoot()
  const {data, status, reload, change} = useLoad<T | undefined>({
    async load(_show, shown) {
      if (!shown) return withLoading(load(undefined))
      return (await load(shown)) ?? ((await isResultDue()) ? shown : undefined)
    },
    reloadOnFocus: true,
    onLoaded(found) {
      report.ended(true)
      if (!found && root.isInFront) leave()
    },
    onFailed(failure) {
      report.ended(false)
      if (!data) tellFailed(failure, t('error.operateFail'))
    },
  })
  const hasFailed = status === 'failed'
  const isEmpty = hasFailed && !data
  const close = useEffectEvent(leave)
  useEffect(() => {
    if (!isEmpty) return
    // If there is a screen below, the toast stays visible above it, so there is no need to wait.
    const timer = setTimeout(() => close(), navigation.canGoBack() ? 0 : READING)
    return () => clearTimeout(timer)
  }, [isEmpty, navigation])
  return {
    data,
    isBusy: status === 'loading',
    /** Whether the last load failed. The data shown may be outdated then. */
    hasFailed,
    retry: () => void reload(),
    learn: (news: Partial<T>) => change(data => data && {...data, ...news}),
  }
}
