interface BundleClock {
  __BUNDLE_START_TIME__?: number
  nativePerformanceNow?: () => number
}

/**
 * Returns when this JavaScript context started, in milliseconds since 1970. The bundle stores its start time by the
 * engine's clock, which may count from another moment.
 */
export function contextStart(): number {
  const {__BUNDLE_START_TIME__: start, nativePerformanceNow} = globalThis as BundleClock
  if (start === undefined) return Date.now()
  return nativePerformanceNow ? Date.now() - (nativePerformanceNow() - start) : start
}
