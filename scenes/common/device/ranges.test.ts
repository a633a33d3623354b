import {expect, test} from 'vitest'
import {computeTimeData, getRange, getStatusRange, getTimeLabelByList, getTimeListByValue, padZero} from './ranges'

test.each([
  [{rule: '>', value: 30}, [30, 55]],
  [{rule: '<', value: 30}, [-10, 30]],
  [{rule: 'in', min: 10, max: 20}, [10, 20]],
])('converts %o to the range %s', (condition, range) => {
  expect(getStatusRange(condition, [-10, 55])).toEqual(range)
})

test.each([
  ['{"min":25,"max":30,"rule":"in"}', [25, 30]],
  ['{"min":"25"}', [25, 55]],
  ['', [-10, 55]],
])('parses the stored range %s', (json, range) => {
  expect(getRange(json, [-10, 55])).toEqual(range)
})

test.each([
  [3725, [1, 2, 5], '1h2min5s'],
  [86_400, [24, 0, 0], '24h'],
  ['120', [0, 2, 0], '2min'],
  [undefined, [0, 0, 0], '0s'],
])('splits and formats %s seconds', (seconds, list, label) => {
  expect(getTimeListByValue(seconds)).toEqual(list)
  expect(getTimeLabelByList(list)).toBe(label)
})

test('repeats the values of a wheel, padded to two digits', () => {
  expect(computeTimeData(2, 3)).toEqual(['00', '01', '02', '00', '01', '02'])
  expect(padZero('9')).toBe('09')
  expect(padZero(100)).toBe('100')
})
