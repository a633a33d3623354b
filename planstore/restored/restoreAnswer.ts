const PAUSE = 120_000

/** The App Store is asked again two minutes after its last answer at the soonest. `last`: when that came. */
export const mayRestore = (last: number | undefined, now: number): boolean => last === undefined || now - last > PAUSE

/** What the user is told of a restore: a toast, by its key, or that nothing was found. A status that nobody knows says nothing. */
export function restoreAnswer(status: unknown): {toast: string} | 'nothingFound' | undefined {
  switch (status) {
    case 'success':
      return {toast: 'common_payment_restoring_tips'}
    case 'saasFailed':
    case 'appleFailed':
      return {toast: 'common.operateFail'}
    // The host's own spelling.
    case 'noAvaliableProduct':
      return 'nothingFound'
    default:
      return undefined
  }
}
