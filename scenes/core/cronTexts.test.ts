import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {afterEach, beforeAll, expect, test, vi} from 'vitest'
import * as cron from './cronTexts'

beforeAll(() => initI18n({tables: sceneTables}, 'en'))
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

test.each([
  ['0 30 8 15 3 ? 2024', 'Only once'],
  ['0 30 8 ? * 1,2,3,4,5,6,7', 'Everyday'],
  ['0 30 8 ? * 2,4', 'Mon Wed'],
])('"%s" repeats: %s', (text, days) => expect(cron.getWeekFromCorn(text)).toBe(days))

test("a device's days begin with 0, and months with 1", () => {
  expect(cron.getDeviceWeekFromCorn('0 0 0 ? * 0,6')).toBe('Sun Sat')
  expect([1, 9, 12, 13].map(cron.translateMonth)).toEqual(['Jan', 'Sept', 'Dec', undefined])
})

test('a time in UTC shows on the clock of a zone that is half an hour off', () => {
  vi.stubEnv('TZ', 'Asia/Kolkata')
  vi.useFakeTimers({now: Date.UTC(2025, 1, 1, 9, 5, 1)})
  expect(cron.getLocalHMFromCron('0 5 9 1 2 ? 2025')).toBe('14:35')
  expect(cron.getHourMinuteFromCorn('0 5 9 1 2 ? 2025')).toBe('09:05')
  expect(cron.getDayjsFromCron('0 5 9 1 2 ? 2025').format('YYYY-MM-DD HH:mm:ss')).toBe('2025-02-01 09:05:00')
  expect(['0 5 9 1 2 ? 2025', '0 6 9 1 2 ? 2025'].map(cron.checkCronIsOutdated)).toEqual([true, false])
})
