interface BundleClock {
  __BUNDLE_START_TIME__?: number
  nativePerformanceNow?: () => number
}

/**
 * Returns the start time of this JavaScript context, in milliseconds since 1970. Converts it from the engine's clock,
 * which may have another origin.
 */
export function getContextStartTime(): number {
  const {__BUNDLE_START_TIME__: start, nativePerformanceNow} = globalThis as BundleClock
  if (start === undefined) return Date.now()
  return nativePerformanceNow ? Date.now() - (nativePerformanceNow() - start) : start
}
