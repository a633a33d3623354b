import {expect, test} from 'vitest'
import {createEndlessColumn, getRowAt} from './wheelRows'

/** The hours three times, so that the wheel can be turned past either end. */
const hours = createEndlessColumn(Array.from({length: 24}, (_, hour) => String(hour).padStart(2, '0')))

test.each([
  ['07', {hour: 7, row: 24 + 7}],
  ['00', {hour: 0, row: 24}],
  ['23', {hour: 23, row: 24 + 23}],
])('places %s in the middle copy of the hours', (text, {hour, row}) => {
  expect(hours.rowOf(hour)).toBe(row)
  expect(hours.texts[row]).toBe(text)
  expect(hours.valueAt(row)).toBe(hour)
})

test.each([
  ['a row in the first copy', {row: 5, hour: 5}],
  ['the first row of the last copy', {row: 48, hour: 0}],
  ['the last row', {row: 71, hour: 23}],
])('returns the value at %s', (_case, {row, hour}) => {
  expect(hours.valueAt(row)).toBe(hour)
})

const ROW_HEIGHT = 50
const ROW_COUNT = 7

test.each([
  ['just before the middle between two rows', {offset: 24, row: 0}],
  ['just after the middle between two rows', {offset: 26, row: 1}],
  ['before the first row', {offset: -30, row: 0}],
  ['after the last row', {offset: 900, row: 6}],
])('selects the nearest row if the wheel is scrolled %s', (_case, {offset, row}) => {
  expect(getRowAt(offset, ROW_HEIGHT, ROW_COUNT)).toBe(row)
})
