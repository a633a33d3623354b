import {expect, test} from 'vitest'
import type {Range} from '../../core/types'
import {computeTimeData, getRange, getStatusRange, getTimeLabelByList, getTimeListByValue, padZero} from './ranges'

const fullRange: Range = [-10, 55]

test.each([
  ['above a value', {rule: '>', value: 30}, [30, 55]],
  ['below a value', {rule: '<', value: 30}, [-10, 30]],
  ['between two values', {rule: 'in', min: 10, max: 20}, [10, 20]],
])('returns the range of a condition that is met %s', (_case, condition, range) => {
  expect(getStatusRange(condition, fullRange)).toEqual(range)
})

test.each([
  ['both limits', '{"min":25,"max":30,"rule":"in"}', [25, 30]],
  ['one limit, which is a string', '{"min":"25"}', [25, 55]],
  ['no limits', '', fullRange],
])('parses a stored range with %s', (_case, json, range) => {
  expect(getRange(json, fullRange)).toEqual(range)
})

test.each([
  ['a number of seconds', 3725, [1, 2, 5]],
  ['a whole day', 86_400, [24, 0, 0]],
  ['a string', '120', [0, 2, 0]],
  ['a missing value', undefined, [0, 0, 0]],
])('splits %s into hours, minutes and seconds', (_case, seconds, duration) => {
  expect(getTimeListByValue(seconds)).toEqual(duration)
})

test.each([
  [[1, 2, 5], '1h2min5s'],
  [[24, 0, 0], '24h'],
  [[0, 2, 0], '2min'],
  [[0, 0, 0], '0s'],
])('formats the duration %j as %s', (duration, label) => {
  expect(getTimeLabelByList(duration)).toBe(label)
})

test('pads numbers to two digits', () => {
  expect(padZero('9')).toBe('09')
  expect(padZero(100)).toBe('100')
})

test('repeats the values of a wheel', () => {
  const [repetitions, valueCount] = [2, 3]
  expect(computeTimeData(repetitions, valueCount)).toEqual(['00', '01', '02', '00', '01', '02'])
})
