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
  const stopWaiting = useRef<() => void>(undefined)
  useEffect(() => () => stopWaiting.current?.(), [])
  const showToast = (key: string) => toast.info(businessText(key))

  async function restore() {
    if (!canRestore(lastResultAt.current, Date.now())) {
      showToast('common_payment_restoring_frequent_toast')
      return
    }
    const running = restorePurchases()
    stopWaiting.current = running.stopWaiting
    try {
      const status = await withLoading(running.status)
      const notice = getRestoreNotice(status)
      if (!notice) return
      lastResultAt.current = Date.now()
      if (notice === 'nothingFound') setNothingFound(true)
      else showToast(notice.toast)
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
