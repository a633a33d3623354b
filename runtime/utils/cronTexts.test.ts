import {afterEach, beforeAll, expect, test, vi} from 'vitest'
import {initI18n} from '../i18n/initI18n'
import * as cron from './cronTexts'

const english = {once: 'Once', every: 'Every day', sunday: 'Sun', monday: 'Mon', wednesday: 'Wed', saturday: 'Sat'}
const months = {device_manage_jan: 'Jan', device_manage_sep: 'Sept', device_manage_dec: 'Dec'}
const days = cron.createDayFormatters({day: name => name, once: 'once', everyDay: 'every'})

beforeAll(() => initI18n({tables: {en: async () => ({translation: {...english, ...months}})}}, 'en'))
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

test.each([
  ['0 30 8 15 3 ? 2024', 'Once'],
  ['0 30 8 ? * 1,2,3,4,5,6,7', 'Every day'],
  ['0 30 8 ? * 2,4', 'Mon Wed'],
])('shows the repeat days of "%s" as "%s"', (text, shown) => expect(days.getWeekFromCron(text)).toBe(shown))

test("counts a device's weekdays from 0 and months from 1", () => {
  expect(days.getDeviceWeekFromCron('0 0 0 ? * 0,6')).toBe('Sun Sat')
  expect([1, 9, 12, 13].map(cron.translateMonth)).toEqual(['Jan', 'Sept', 'Dec', undefined])
})

test('converts a UTC time to local time only in `getLocalHMFromCron`', () => {
  vi.stubEnv('TZ', 'Asia/Kolkata')
  vi.useFakeTimers({now: Date.UTC(2025, 1, 1, 9, 5, 1)})
  expect(cron.getLocalHMFromCron('0 5 9 1 2 ? 2025')).toBe('14:35')
  expect(cron.getHourMinuteFromCorn('0 5 9 1 2 ? 2025')).toBe('09:05')
  expect(cron.getDayjsFromCron('0 5 9 1 2 ? 2025').format('YYYY-MM-DD HH:mm:ss')).toBe('2025-02-01 09:05:00')
  expect(['0 5 9 1 2 ? 2025', '0 6 9 1 2 ? 2025'].map(cron.checkCronIsOutdated)).toEqual([true, false])
})
