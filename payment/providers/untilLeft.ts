import {GlobalModalContext} from '../notices/modalStack'

/** Until a result lies over the page that has sold it. */
const OPENING = 1000
let open = 0
let refuse: (reason: unknown) => void = () => {}

/** The App Store has a purchase of which the user hasn't heard. The server may know of it first. */
export const isPurchaseOpen = (): boolean => open > 0

/** The purchase under the cover was refused: its page hears that it failed. Should it end well after all, so does the user. */
export const endWaiting = (reason: unknown): void => refuse(reason)

/**
 * Waits for a purchase in the App Store under a cover that the user may leave, together with the page: then it gives nothing,
 * the purchase goes on, and `late` is told if that fails.
 */
export async function untilLeft<T>(purchase: Promise<T>, late: (failure: unknown) => void): Promise<T | undefined> {
  let uncover = () => {}
  const refused = new Promise<never>((_, reject) => {
    refuse = reject
  })
  const ended = Promise.race([purchase, refused])
  const left = new Promise<undefined>(resolve => {
    uncover =
      GlobalModalContext?.cover(() => {
        ended.catch(late)
        resolve(undefined)
      }) ?? uncover
  })
  const end = () => {
    open -= 1
  }
  open += 1
  try {
    const bought = await Promise.race([ended, left])
    if (bought === undefined) end()
    else setTimeout(end, OPENING)
    return bought
  } catch (failure) {
    end()
    throw failure
  } finally {
    uncover()
  }
}
