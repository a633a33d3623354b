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
  /** What the plan can turn into; nothing when there is nothing. `shown` is what the page has sold so far. */
  load(shown: T | undefined): Promise<T | undefined>
  report: Pick<ReturnType<typeof useLoadReport>, 'ended'>
  leave(): void
}

/** Time to read why the page closes. */
const READING = 1500

/** Loads what an upgrade page sells, and anew whenever the user comes back: by then the plan may be another one. */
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
    // The notice stays above the page that lies below.
    const timer = setTimeout(() => close(), navigation.canGoBack() ? 0 : READING)
    return () => clearTimeout(timer)
  }, [isEmpty, navigation])
  return {
    data,
    isBusy: status === 'loading',
    /** What is shown may not hold any more. */
    hasFailed,
    retry: () => void reload(),
    learn: (news: Partial<T>) => change(data => data && {...data, ...news}),
  }
}
