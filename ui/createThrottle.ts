/**
 * Creates a throttle that lets the first call through and drops further calls until the window has passed. It uses a
 * monotonic clock, so that a change of the phone's time never blocks a button.
 */
export function createThrottle(now: () => number = () => performance.now()) {
  let last = Number.NEGATIVE_INFINITY
  return (windowMs: number): boolean => {
    const time = now()
    if (time - last < windowMs) return false
    last = time
    return true
  }
}
