import {reportError} from '@app/runtime/errors/reportError'
import {toast} from '@app/ui/toast'
import {useEffect, useRef, useState} from 'react'
import {useContainerLock} from '../common/buying/useContainerLock'
import {withLoading} from '../core/loading'
import {businessText} from '../core/texts/businessText'
import {canRestore, getRestoreNotice} from './getRestoreNotice'
import {restorePurchases} from './restorePurchases'

/** Restores App Store purchases, one request at a time, and shows the user the result. */
export function useRestorePurchases() {
  const runLocked = useContainerLock()
  const [isNothingFound, setNothingFound] = useState(false)
  const lastResultAt = useRef<number>(undefined)
  const running = useRef<{stop(): void}>(undefined)
  useEffect(() => () => running.current?.stop(), [])
  const showToast = (key: string) => toast.info(businessText(key))

  async function restore() {
    if (!canRestore(lastResultAt.current, Date.now())) return showToast('common_payment_restoring_frequent_toast')
    const restoring = restorePurchases()
    running.current = restoring
    try {
      const answer = getRestoreNotice(await withLoading(restoring.status))
      if (!answer) return
      lastResultAt.current = Date.now()
      if (answer === 'nothingFound') setNothingFound(true)
      else showToast(answer.toast)
    } catch (failure) {
      reportError(failure)
      showToast('common.operateFail')
    }
  }

  return {
    restore: () => void runLocked(restore),
    isNothingFound,
    closeNotice: () => setNothingFound(false),
  }
}
