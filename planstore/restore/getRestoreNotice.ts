const MIN_INTERVAL_MS = 120_000

/** Whether more than two minutes have passed since the last result, so that purchases can be restored again. */
export const canRestore = (lastResultAt: number | undefined, now: number): boolean =>
  lastResultAt === undefined || now - lastResultAt > MIN_INTERVAL_MS

/**
 * Returns the translation key of the toast for a restore's status, or `nothingFound`, which opens a dialog instead.
 * Unknown statuses aren't reported.
 */
export function getRestoreNotice(status: unknown): {toast: string} | 'nothingFound' | undefined {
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
