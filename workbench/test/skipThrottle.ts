import {onTestFinished, vi} from 'vitest'

/** Lets every tap count until the test has finished, however soon it follows the last one. */
export function skipThrottle(): void {
  // Buttons measure the time between two taps with this clock.
  let time = performance.now()
  const clock = vi.spyOn(performance, 'now').mockImplementation(() => {
    time += 1000
    return time
  })
  onTestFinished(() => clock.mockRestore())
}
