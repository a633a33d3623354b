export interface FailureHooks {
  onError(error: unknown): void
  onRejection(value: unknown): void
}

interface RejectionTracker {
  enablePromiseRejectionTracker?(options: {allRejections: boolean; onUnhandled(id: number, value: unknown): void}): void
}
declare const HermesInternal: RejectionTracker | undefined
declare const ErrorUtils: {setGlobalHandler(handler: (error: unknown) => void): void}

/** The hooks given last are the ones called; they take the platform's place, which would end the app. */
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
