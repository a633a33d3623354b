const PAUSE = 120_000

/**
 * Whether purchases can be restored again. The last response from the App Store, at `last`, must be over two minutes
 * old.
 */
export const mayRestore = (last: number | undefined, now: number): boolean => last === undefined || now - last > PAUSE

/**
 * Returns how to report a restore's status to the user: the translation key of a toast, or that nothing was found.
 * Unknown statuses aren't reported.
 */
export function restoreAnswer(status: unknown): {toast: string} | 'nothingFound' | undefined {
  switch (status) {
    case 'success':
      return {toast: 'common_payment_restoring_tips'}
    case 'saasFailed':
    case 'appleFailed':
      return {toast: 'common.operateFail'}
    // The host misspells this status.
    case 'noAvaliableProduct':
      return 'nothingFound'
    default:
      return undefined
  }
}
