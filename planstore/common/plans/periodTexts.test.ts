import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {formatPeriodUnit, formatPlanNameByPeriod, formatPricePeriod, vipPlanFormat} from './periodTexts'

await initI18n({tables: planStoreTables}, 'en-US')

const DAY = 86_400

test.each([
  ['a month', MONTH, 'Monthly plan'],
  ['several months', 3 * MONTH, 'Monthly plan *3'],
  ['a year', YEAR, 'Annual plan'],
  ['several years', 2 * YEAR, 'Annual plan *2'],
  ['a day', DAY, '1 day plan'],
  ['several days', 7 * DAY, '7 day plan'],
  ['a day and a half', 1.5 * DAY, '1.5 day plan'],
])('names a plan after its duration: %s', (_case, duration, name) => {
  expect(formatPlanNameByPeriod(duration)).toBe(name)
})

test.each([
  ['several months', 3 * MONTH, 'Monthly plan'],
  ['several years', 2 * YEAR, 'Annual plan'],
  ['several days, which are counted', 7 * DAY, '7 day plan'],
  ['no duration, which has no name', 0, ''],
])('names a plan without counting its months or years: %s', (_case, duration, name) => {
  expect(vipPlanFormat(duration)).toBe(name)
})

test.each([
  ['a year', YEAR, 'yr'],
  ['several years', 2 * YEAR, 'yr'],
  ['several months', 3 * MONTH, 'mo'],
  ['several days', 7 * DAY, 'mo'],
])('returns the unit "yr" for whole years, and "mo" for all other durations: %s', (_case, duration, unit) => {
  expect(formatPeriodUnit(String(duration))).toBe(unit)
})

// Several months or years start with a space, which keeps their number apart from the slash.
test.each([
  ['a month', MONTH, 'US$5/mo'],
  ['several months', 3 * MONTH, 'US$5/ 3 months'],
  ['a year', YEAR, 'US$5/yr'],
  ['several years', 2 * YEAR, 'US$5/ 2 years'],
  // The translation is "{{remain}} day". Without the number, its space remains.
  ['a day', DAY, 'US$5/ day'],
  ['several days', 7 * DAY, 'US$5/7 days'],
  ['a day and a half', 1.5 * DAY, 'US$5/1.5 days'],
])('shows after a price what it pays for: %s', (_case, duration, price) => {
  expect(`US$5/${formatPricePeriod(duration)}`).toBe(price)
})

// 0 is a multiple of every unit, and years are tried first.
test('counts a duration of 0 as a year', () => {
  expect(formatPlanNameByPeriod(0)).toBe('Annual plan')
  expect(formatPeriodUnit(0)).toBe('yr')
  expect(formatPricePeriod(0)).toBe('yr')
})
