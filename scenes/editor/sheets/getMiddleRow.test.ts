import {expect, test} from 'vitest'
import {computeTimeData} from '../../common/device/ranges'
import {getMiddleRow} from './getMiddleRow'

test.each<[string, string[], number, number]>([
  ['the last of 60 minutes repeated 3 times', computeTimeData(3, 60), 179, 119],
  ['one of 5 hours repeated 36 times', computeTimeData(36, 5), 3, 93],
  ['the last of 3 labels without repetition', ['a', 'b', 'c'], 2, 2],
])('returns the middle row with the same label for %s', (_name, texts, row, middle) => {
  expect(getMiddleRow(texts, row)).toBe(middle)
  expect(texts[middle]).toBe(texts[row])
})
