import {isRefusal} from '@app/runtime/request/isRefusal'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'

/**
 * A change that fails later than this isn't retried. As requests time out sooner, the phone must have been asleep, and
 * others may have changed the same data meanwhile.
 */
const RETRY_WINDOW_MS = 45_000

/**
 * Returns a function that sends an idempotent change and retries it once, unless the server rejected it. It doesn't
 * retry if the user has left the screen or made another change, which the retry would undo.
 */
export function useRetryOnce() {
  const startRequest = useRaceGuard()
  return async <T>(send: () => Promise<T>): Promise<T> => {
    const isNewest = startRequest()
    const startTime = Date.now()
    try {
      return await send()
    } catch (failure) {
      if (isRefusal(failure) || !isNewest()) throw failure
      const wasAsleep = Date.now() - startTime > RETRY_WINDOW_MS
      if (wasAsleep) throw failure
      // Wait until the retry has ended. If the user could make another change before, the retry might undo it.
      return await send()
    }
  }
}
