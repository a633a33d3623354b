import {expect, test} from 'vitest'
import {getDateColumns} from './getDateColumns'

const january = 0
const february = 1
const november = 10
const december = 11
const limits = {minDate: new Date(2025, november, 15), maxDate: new Date(2028, february, 10)}

test('returns the rows of a date', () => {
  const {texts, rows} = getDateColumns(new Date(2025, november, 20), limits)
  expect(rows.map((row, column) => texts[column]?.[row])).toEqual(['2025', '11', '20'])
})

test('the columns start at the earliest date', () => {
  const {texts} = getDateColumns(limits.minDate, limits)
  expect(texts.map(column => column[0])).toEqual(['2025', '11', '15'])
})

test('the columns end at the latest date', () => {
  const {texts} = getDateColumns(limits.maxDate, limits)
  expect(texts.map(column => column.at(-1))).toEqual(['2028', '02', '10'])
})

test("replaces a day that the month doesn't have with the month's last day", () => {
  const {dateAt} = getDateColumns(new Date(2026, january, 31), limits)
  const february31 = [1, 1, 30]
  expect(dateAt(february31)).toEqual(new Date(2026, february, 28))
})

test('returns the nearest limit for a date outside the limits', () => {
  // In 2026, the user can select any month, and then turn only the wheel of the years to 2025 or 2028.
  const {dateAt} = getDateColumns(new Date(2026, december, 1), limits)
  const january2025 = [0, 0, 0]
  const december2028 = [3, 11, 0]
  expect(dateAt(january2025)).toEqual(limits.minDate)
  expect(dateAt(december2028)).toEqual(limits.maxDate)
})
