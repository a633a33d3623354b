import {initI18n} from '@app/runtime/i18n/initI18n'
import {showcaseTables} from '@app/texts/showcase/tables'
import {beforeAll, expect, test} from 'vitest'
import {deviceType, formatTime, getAreaLabel, getDeviceWeekFromCron, getWeekFromCron} from './unusedHelpers'

beforeAll(() => initI18n({tables: showcaseTables, emptyIsText: true}, 'en'))

test('formats schedules, times, countries and device types', () => {
  expect([getWeekFromCron('0 0 8 ? * 1,7'), getDeviceWeekFromCron('0 0 8 ? * 0,6')]).toEqual(['Sun Sat', 'Sun Sat'])
  expect(getWeekFromCron('0 30 8 15 3 ? 2024')).toBe('Once')
  expect([formatTime(new Date(2026, 3, 2, 9, 5, 1)), formatTime(0)]).toEqual(['2026/04/02 9:05:01', ''])
  expect([getAreaLabel('84'), getAreaLabel('49'), getAreaLabel('toString')]).toEqual(['Việt Nam', '', ''])
  expect([deviceType({productId: 'p', deviceId: 'd'}), deviceType({})]).toEqual(['device_iot', ''])
})
