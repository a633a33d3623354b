import {GlobalModalContext} from '../notices/paymentLayers'

/** Milliseconds until the result page covers the screen that started the purchase. */
const RESULT_PAGE_DELAY_MS = 1000
let pendingCount = 0
let rejectPending: (reason: unknown) => void = () => {}

/** Whether a screen is waiting for an App Store purchase, or for its result page to open. */
export const isPurchasePending = (): boolean => pendingCount > 0

/**
 * Rejects the pending purchase after the host has refused it. If the App Store completes it anyway, the user still sees
 * the result.
 */
export const rejectPendingPurchase = (reason: unknown): void => rejectPending(reason)

/**
 * Waits for an App Store purchase while an overlay covers the screen. If the user leaves the screen, resolves to
 * undefined, and calls the given function if the purchase fails later.
 */
export async function waitForPurchase<T>(
  purchase: Promise<T>,
  onLateFailure: (failure: unknown) => void,
): Promise<T | undefined> {
  let uncover = () => {}
  const refused = new Promise<never>((_, reject) => {
    rejectPending = reject
  })
  const ended = Promise.race([purchase, refused])
  const left = new Promise<undefined>(resolve => {
    uncover =
      GlobalModalContext?.cover(() => {
        ended.catch(onLateFailure)
        resolve(undefined)
      }) ?? uncover
  })
  const end = () => {
    pendingCount -= 1
  }
  pendingCount += 1
  try {
    const bought = await Promise.race([ended, left])
    if (bought === undefined) end()
    else setTimeout(end, RESULT_PAGE_DELAY_MS)
    return bought
  } catch (failure) {
    end()
    throw failure
  } finally {
    uncover()
  }
}
