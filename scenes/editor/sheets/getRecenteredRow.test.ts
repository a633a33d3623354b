import {expect, test} from 'vitest'
import {computeTimeData} from '../../common/device/ranges'
import {getRecenteredRow} from './getRecenteredRow'

// From a row near the middle, an endless wheel can be turned far in both directions.
test.each([
  ['60 minutes, 3 times', {labels: computeTimeData(3, 60), row: 2 * 60 + 59, middleRow: 60 + 59}],
  ['5 hours, 36 times', {labels: computeTimeData(36, 5), row: 3, middleRow: 18 * 5 + 3}],
])('finds the row near the middle with the same label in %s', (_labels, {labels, row, middleRow}) => {
  expect(getRecenteredRow(labels, row)).toBe(middleRow)
})

test("returns the same row if the labels don't repeat", () => {
  expect(getRecenteredRow(['a', 'b', 'c'], 0)).toBe(0)
})
