export interface FailureHooks {
  onError(error: unknown): void
  onRejection(value: unknown): void
}

interface RejectionTracker {
  enablePromiseRejectionTracker?(options: {allRejections: boolean; onUnhandled(id: number, value: unknown): void}): void
}
declare const HermesInternal: RejectionTracker | undefined
declare const ErrorUtils: {setGlobalHandler(handler: (error: unknown) => void): void}

/**
 * Sets the hooks for uncaught errors and rejections, replacing earlier ones. They also replace the platform's handlers,
 * which would terminate the app.
 */
export function catchUncaught({onError, onRejection}: FailureHooks): void {
  ErrorUtils.setGlobalHandler(error => {
    if (__DEV__) console.error(error)
    onError(error)
  })
  if (typeof HermesInternal === 'undefined') return
  HermesInternal.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled(_id, value) {
      if (__DEV__) console.error(value)
      onRejection(value)
    },
  })
}
