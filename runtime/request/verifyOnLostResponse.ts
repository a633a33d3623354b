import {isRefusal} from './isRefusal'
import {verifyOnFailure} from './verifyOnFailure'

/** Same as `verifyOnFailure`, but doesn't call `findChange` if the server has refused the request. */
export const verifyOnLostResponse = <T, F>(
  sending: Promise<T>,
  findChange: () => Promise<F | false | undefined>,
): Promise<Awaited<T> | F> =>
  verifyOnFailure(sending, async failure => {
    if (isRefusal(failure)) return undefined
    return findChange()
  })
