import {onTestFinished, vi} from 'vitest'

/**
 * Puts the phone into a time zone until the test has finished. By default, it's noon UTC on Tuesday, December 22, 2026,
 * when Europe and North America have no daylight saving time.
 */
export function setTimeZone(zone: string, now = '2026-12-22T12:00:00Z'): void {
  vi.useFakeTimers({toFake: ['Date'], now: new Date(now)})
  vi.stubEnv('TZ', zone)
  onTestFinished(() => {
    vi.useRealTimers()
    vi.unstubAllEnvs()
  })
}
