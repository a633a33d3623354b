import {isRefusal} from '@app/runtime/request/isRefusal'
import {useNewest} from '@app/runtime/screen/useNewest'
import {within} from '@app/runtime/utils/timing'

/**
 * Timeout of the retry in milliseconds. It is short because the user may already have waited for the first request to
 * time out.
 */
const PATIENCE = 10_000
/**
 * Milliseconds after which a failed change is no longer retried. As this exceeds the request timeout, the phone must
 * have been asleep in between, and others may have changed the same data.
 */
const ATTENTION = 45_000

/**
 * Returns a function that sends an idempotent change and retries it once if there was no response, as the user would.
 * It doesn't retry if the user has left the screen or made another change, which the older one would undo.
 */
export function useSendAgain() {
  const begin = useNewest()
  return async <T>(send: () => Promise<T>): Promise<T> => {
    const isNewest = begin()
    const since = Date.now()
    try {
      return await send()
    } catch (failure) {
      if (isRefusal(failure) || !isNewest() || Date.now() - since > ATTENTION) throw failure
      return within(PATIENCE, send())
    }
  }
}
