import {expect, test} from 'vitest'
import {getCurrentRow} from './getCurrentRow'

const CURRENT_ROW = 2

test.each([
  ['changes once another row is the only visible one', [3], 3],
  ['stays the same while two rows are visible', [1, 2], CURRENT_ROW],
  ['stays the same while no row is completely visible', [], CURRENT_ROW],
])('the current row %s', (_rule, visibleRows, row) => {
  expect(getCurrentRow(visibleRows, CURRENT_ROW)).toBe(row)
})
