import {isRefusal} from '@app/runtime/request/isRefusal'
import {useNewest} from '@app/runtime/screen/useNewest'
import {within} from '@app/runtime/utils/timing'

/** How long the user waits for a second answer, in milliseconds: the first may have taken a time-out already. */
const PATIENCE = 10_000
/** More than the time-out of a request. After so long the phone has slept in between, and others may have changed the same. */
const ATTENTION = 45_000

/**
 * Sends a change that comes to the same when it is made twice: once more where no answer came, as the user would. Not once they
 * have left the page or gone on to another change, which the older one would undo.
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
