import {afterEach, beforeAll, expect, test, vi} from 'vitest'
import {initI18n} from '../i18n/initI18n'
import * as cron from './unusedCronTexts'

// The fields of a cron expression are: second, minute, hour, day, month, weekdays (1 is Sunday) and year.

const english = {once: 'Once', every: 'Every day', sunday: 'Sun', monday: 'Mon', wednesday: 'Wed', saturday: 'Sat'}
const months = {device_manage_jan: 'Jan', device_manage_dec: 'Dec'}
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
])('shows the repeat days of "%s" as "%s"', (expression, text) => {
  expect(days.getWeekFromCron(expression)).toBe(text)
})

test("counts the weekdays in a device's cron expression from 0", () => {
  expect(days.getDeviceWeekFromCron('0 0 0 ? * 0,6')).toBe('Sun Sat')
})

test('counts months from 1', () => {
  expect(cron.translateMonth(1)).toBe('Jan')
  expect(cron.translateMonth(12)).toBe('Dec')
  expect(cron.translateMonth(13)).toBeUndefined()
})

test('converts the time to local time if asked to', () => {
  vi.stubEnv('TZ', 'Asia/Kolkata')
  expect(cron.getHourMinuteFromCorn('0 5 9 1 2 ? 2025')).toBe('09:05')
  expect(cron.getLocalHMFromCron('0 5 9 1 2 ? 2025')).toBe('14:35')
})

test('parses the date without converting it', () => {
  vi.stubEnv('TZ', 'Asia/Kolkata')
  expect(cron.getDayjsFromCron('0 5 9 1 2 ? 2025').format('YYYY-MM-DD HH:mm:ss')).toBe('2025-02-01 09:05:00')
})

test('compares the date with the current time in UTC', () => {
  vi.stubEnv('TZ', 'Asia/Kolkata')
  vi.useFakeTimers({now: new Date('2025-02-01T09:05:01Z')})
  expect(cron.checkCronIsOutdated('0 5 9 1 2 ? 2025')).toBe(true)
  expect(cron.checkCronIsOutdated('0 6 9 1 2 ? 2025')).toBe(false)
})
