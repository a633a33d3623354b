import {expect, test} from 'vitest'
import {createEndlessColumn, getRowAt} from './wheelRows'

const hours = createEndlessColumn(Array.from({length: 24}, (_, hour) => String(hour).padStart(2, '0')))

test.each([
  [7, 31, '07'],
  [0, 24, '00'],
  [23, 47, '23'],
])('places hour %i in the middle copy, at row %i', (value, row, text) => {
  expect([hours.rowOf(value), hours.texts[row], hours.valueAt(row)]).toEqual([row, text, value])
})

test.each([
  ['a row in the first copy', 5, 5],
  ['the first row of the last copy', 48, 0],
  ['the last row', 71, 23],
])('returns the value at %s', (_case, row, value) => {
  expect(hours.valueAt(row)).toBe(value)
})

test.each([
  [0, 0],
  [24, 0],
  [26, 1],
  [-30, 0],
  [900, 6],
])('at scroll offset %i, a wheel with seven rows selects row %i', (offset, row) => {
  expect(getRowAt(offset, 50, 7)).toBe(row)
})
