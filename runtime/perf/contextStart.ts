interface BundleClock {
  __BUNDLE_START_TIME__?: number
  nativePerformanceNow?: () => number
}

/** When this script context began, in milliseconds since 1970: the first script notes it by the engine's clock. */
export function contextStart(): number {
  const {__BUNDLE_START_TIME__: start, nativePerformanceNow} = globalThis as BundleClock
  if (start === undefined) return Date.now()
  return nativePerformanceNow ? Date.now() - (nativePerformanceNow() - start) : start
}
