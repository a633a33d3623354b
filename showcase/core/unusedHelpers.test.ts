import {initI18n} from '@app/runtime/i18n/initI18n'
import {showcaseTables} from '@app/texts/showcase/tables'
import {beforeAll, expect, test} from 'vitest'
import {deviceType, formatTime, getAreaLabel, getDeviceWeekFromCron, getWeekFromCron} from './unusedHelpers'

beforeAll(() => initI18n({tables: showcaseTables, emptyIsText: true}, 'en'))

test('most schedules count the days of the week from 1', () => {
  expect(getWeekFromCron('0 0 8 ? * 1,7')).toBe('Sun Sat')
})

test("devices' own schedules count the days of the week from 0", () => {
  expect(getDeviceWeekFromCron('0 0 8 ? * 0,6')).toBe('Sun Sat')
})

test('a schedule for a date runs once', () => {
  expect(getWeekFromCron('0 30 8 15 3 ? 2024')).toBe('Once')
})

test('formats a time, without a leading zero for the hour', () => {
  expect(formatTime(new Date(2026, 3, 2, 9, 5, 1))).toBe('2026/04/02 9:05:01')
})

test('formats a missing time as an empty string', () => {
  expect(formatTime(0)).toBe('')
})

test.each([
  ['a listed calling code', '84', 'Việt Nam'],
  ['a calling code that is not listed', '49', ''],
  ['the name of a built-in method', 'toString', ''],
])('returns the country name for %s', (_case, code, name) => {
  expect(getAreaLabel(code)).toBe(name)
})

test.each([
  ['an IoT device by its product ID, even if it has a device ID', {productId: 'p', deviceId: 'd'}, 'device_iot'],
  ['no type without an ID', {}, ''],
])('recognizes %s', (_case, device, type) => {
  expect(deviceType(device)).toBe(type)
})
