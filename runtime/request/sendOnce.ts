import {isRefusal} from './isRefusal'
import {makeSure} from './makeSure'

/**
 * Waits for a change that must not be made twice, or whose result may already have existed. `find` looks for the result
 * on the server, but only if there was no response: a refusal is final.
 */
export const sendOnce = <T, F>(
  sending: Promise<T>,
  find: () => Promise<F | false | undefined>,
): Promise<Awaited<T> | F> => makeSure(sending, async failure => !isRefusal(failure) && find())
