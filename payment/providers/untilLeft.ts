import {GlobalModalContext} from '../notices/modalStack'

/** Milliseconds until the result page covers the screen that started the purchase. */
const OPENING = 1000
let open = 0
let refuse: (reason: unknown) => void = () => {}

/** Whether the user hasn't seen the outcome of an App Store purchase yet. The server may already know it. */
export const isPurchaseOpen = (): boolean => open > 0

/**
 * Rejects the pending purchase after the host has refused it. If the App Store completes it anyway, the user still sees
 * the result.
 */
export const endWaiting = (reason: unknown): void => refuse(reason)

/**
 * Waits for an App Store purchase while an overlay covers the screen. If the user leaves the screen, resolves to
 * undefined while the purchase continues, and calls `late` if it fails later.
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
