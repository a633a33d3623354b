import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useEffect, useState} from 'react'
import {showLoading} from '../../core/loading'
import {planChanges} from '../../core/planChanges'

/**
 * Manages whether the sheet that sells a promotion's plans is open. If the user opens it while the offers are being
 * fetched (`isBusy`), a loading overlay shows until they have arrived. If the fetch fails (`isOutdated`), the sheet
 * stays closed.
 */
export function useBuySheet({isBusy, isOutdated}: {isBusy: boolean; isOutdated: boolean}) {
  const [status, setStatus] = useState<'closed' | 'waiting' | 'open'>('closed')
  const close = useCallback(() => setStatus('closed'), [])

  // `close` is the cleanup function, which runs when the screen loses focus.
  useFocusEffect(useCallback(() => close, [close]))
  // Also close the sheet after a payment, as its result may open in another container, which doesn't blur this screen.
  useEffect(
    () =>
      planChanges.subscribe(changedPlanId => {
        // A payment reports no plan ID. Changes with an ID may arrive after the user has reopened the sheet.
        if (!changedPlanId) close()
      }),
    [close],
  )

  if (status === 'waiting' && !isBusy) setStatus(isOutdated ? 'closed' : 'open')
  useEffect(() => {
    if (status !== 'waiting') return
    const hideLoading = showLoading()
    return hideLoading
  }, [status])

  return {isOpen: status === 'open', open: () => setStatus('waiting'), close}
}
