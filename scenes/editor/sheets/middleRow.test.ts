import {expect, test} from 'vitest'
import {computeTimeData} from '../../common/device/ranges'
import {middleRow} from './middleRow'

test.each<[string, string[], number, number]>([
  ['the last of three minutes wheels', computeTimeData(3, 60), 179, 119],
  ['the first of many hours', computeTimeData(36, 5), 3, 93],
  ['a wheel that holds its texts once', ['a', 'b', 'c'], 2, 2],
])('%s rests where it can be turned both ways', (_name, texts, row, middle) => {
  expect(middleRow(texts, row)).toBe(middle)
  expect(texts[middle]).toBe(texts[row])
})
