/** Lets the first call through, then drops calls until the window has passed. It runs on the monotonic clock, so that
 * a change of the phone's time never locks a button. */
export function createPressGate(now: () => number = () => performance.now()) {
  let last = Number.NEGATIVE_INFINITY
  return (windowMs: number): boolean => {
    const time = now()
    if (time - last < windowMs) return false
    last = time
    return true
  }
}
