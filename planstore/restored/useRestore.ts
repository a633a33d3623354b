import {reportError} from '@app/runtime/errors/reportError'
import {toast} from '@app/ui/toast'
import {useEffect, useRef, useState} from 'react'
import {useOneAtATime} from '../common/buying/useOneAtATime'
import {withLoading} from '../core/loading'
import {businessText} from '../core/texts/businessText'
import {mayRestore, restoreAnswer} from './restoreAnswer'
import {restorePurchases} from './restorePurchases'

/** Restores App Store purchases, one request at a time, and shows the user the result. */
export function useRestore() {
  const once = useOneAtATime()
  const [isNothingFound, setNothingFound] = useState(false)
  const lastAnswer = useRef<number>(undefined)
  const running = useRef<{stop(): void}>(undefined)
  useEffect(() => () => running.current?.stop(), [])
  const tell = (key: string) => toast.info(businessText(key))

  async function restore() {
    if (!mayRestore(lastAnswer.current, Date.now())) return tell('common_payment_restoring_frequent_toast')
    const restoring = restorePurchases()
    running.current = restoring
    try {
      const answer = restoreAnswer(await withLoading(restoring.status))
      if (!answer) return
      lastAnswer.current = Date.now()
      if (answer === 'nothingFound') setNothingFound(true)
      else tell(answer.toast)
    } catch (failure) {
      reportError(failure)
      tell('common.operateFail')
    }
  }

  return {
    restore: () => void once(restore),
    isNothingFound,
    closeNotice: () => setNothingFound(false),
  }
}
