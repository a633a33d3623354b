import {expect, onTestFinished, test, vi} from 'vitest'
import {getUtcOffset} from './localTime'

const CACHED_MS = 19 * 24 * 60 * 60 * 1000

/**
 * Simulates how a JavaScript engine caches the phone's time zone. A request for an uncached date still gets the old
 * offset, and only then does the engine check for a new one. Each request caches its date and the 19 days after it.
 */
function simulateEngine() {
  const phone = {utcOffset: 0}
  let cachedOffset = 0
  const requestedTimes: number[] = []
  const method = vi.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
    const time = this.getTime()
    const isCached = requestedTimes.some(requested => time >= requested && time < requested + CACHED_MS)
    requestedTimes.push(time)
    const oldOffset = cachedOffset
    if (!isCached) cachedOffset = phone.utcOffset
    // `getTimezoneOffset` is positive west of UTC.
    return -oldOffset
  })
  onTestFinished(() => method.mockRestore())
  return phone
}

test('notices that the phone has changed its time zone', () => {
  const phone = simulateEngine()
  phone.utcOffset = 60
  expect(getUtcOffset()).toBe(60)
  phone.utcOffset = -300
  expect(getUtcOffset()).toBe(-300)
})
