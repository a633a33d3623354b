import {getPaymentLayers} from '../notices/paymentLayers'
import type {AppStoreNotice} from './startAppStorePurchase'

/** Milliseconds until the result page covers the screen that started the purchase. */
const RESULT_PAGE_DELAY_MS = 1000
let pendingCount = 0

/** Whether a screen is waiting for an App Store purchase, or for its result page to open. */
export const isPurchasePending = (): boolean => pendingCount > 0

/**
 * Waits for an App Store purchase while an overlay covers the screen. If the user leaves the screen, resolves to
 * undefined, and calls the given function if the purchase fails later.
 */
export async function waitForPurchase(
  purchase: Promise<AppStoreNotice>,
  onLateFailure: (failure: unknown) => void,
): Promise<AppStoreNotice | undefined> {
  let resolveUserLeft = () => {}
  const userLeft = new Promise<undefined>(resolve => {
    resolveUserLeft = () => resolve(undefined)
  })
  const uncover = getPaymentLayers()?.cover(() => {
    purchase.catch(onLateFailure)
    resolveUserLeft()
  })
  const stopPending = () => {
    pendingCount -= 1
  }
  pendingCount += 1
  let notice: AppStoreNotice | undefined
  try {
    notice = await Promise.race([purchase, userLeft])
    return notice
  } finally {
    // Only a successful purchase opens a result page.
    if (notice) setTimeout(stopPending, RESULT_PAGE_DELAY_MS)
    else stopPending()
    uncover?.()
  }
}
