import {useEffect, useEffectEvent, useState} from 'react'
import {useRaceGuard} from './useRaceGuard'

/** Delays before each retry after a failed refetch, in milliseconds. */
const RETRY_DELAYS_MS = [3000, 5000, 10_000, 30_000]

/** Shared by all successful refetches, so that one success after another doesn't cause a rerender. */
const NO_FAILURES = {count: 0}

/** Adds automatic retries to a background refetch, as the user has no way to retry it. */
export function useBackgroundRefetch<Answer>(read: () => Promise<Answer>, isFailed: (answer: Answer) => boolean) {
  /** Number of consecutive failures. Each failure creates a new object, which restarts the retry timer. */
  const [failures, setFailures] = useState(NO_FAILURES)
  const startRequest = useRaceGuard()
  async function refetch(failuresBefore: number) {
    const isNewest = startRequest()
    const answer = await read()
    if (isNewest()) setFailures(isFailed(answer) ? {count: failuresBefore + 1} : NO_FAILURES)
    return answer
  }
  const retry = useEffectEvent(() => refetch(failures.count))
  useEffect(() => {
    const delay = RETRY_DELAYS_MS[failures.count - 1]
    // There is no delay without a failure, nor after the last retry.
    if (delay === undefined) return
    const timer = setTimeout(() => void retry(), delay)
    return () => clearTimeout(timer)
  }, [failures])
  return () => refetch(0)
}
