import {GlobalModalContext} from '../notices/modalStack'

/**
 * Waits for a purchase in the App Store under a cover that the user may leave, together with the page: then it gives nothing,
 * the purchase goes on, and `late` is told if that fails.
 */
export async function untilLeft<T>(purchase: Promise<T>, late: (failure: unknown) => void): Promise<T | undefined> {
  let uncover = () => {}
  const left = new Promise<undefined>(resolve => {
    uncover =
      GlobalModalContext?.cover(() => {
        purchase.catch(late)
        resolve(undefined)
      }) ?? uncover
  })
  try {
    return await Promise.race([purchase, left])
  } finally {
    uncover()
  }
}
