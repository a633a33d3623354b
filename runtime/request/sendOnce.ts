import {isRefusal} from './isRefusal'
import {makeSure} from './makeSure'

/**
 * For a change that must not be made twice, or whose end may have stood there before. Only where no answer came, `find` looks for
 * what the server made of it: a refusal is the answer.
 */
export const sendOnce = <T, F>(
  sending: Promise<T>,
  find: () => Promise<F | false | undefined>,
): Promise<Awaited<T> | F> => makeSure(sending, async failure => !isRefusal(failure) && find())
