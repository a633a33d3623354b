import {expect, test} from 'vitest'
import {computeTimeData} from '../../common/device/ranges'
import {getRecenteredRow} from './getRecenteredRow'

test.each<[string, string[], number, number]>([
  ['the last of 60 minutes repeated 3 times', computeTimeData(3, 60), 179, 119],
  ['one of 5 hours repeated 36 times', computeTimeData(36, 5), 3, 93],
  ['the last of 3 labels without repetition', ['a', 'b', 'c'], 2, 2],
])('returns a row with the same label, near the middle if the labels repeat, for %s', (_name, texts, row, middle) => {
  expect(getRecenteredRow(texts, row)).toBe(middle)
  expect(texts[middle]).toBe(texts[row])
})
