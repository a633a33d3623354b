import {expect, test} from 'vitest'
import {formatClock} from './formatClock'
import {getOfferWindow} from './getOfferWindow'
import {splitIntoLines} from './splitIntoLines'

const HOUR = 3600 * 1000
const now = 1e12

test.each([
  ['an hour ago', now - HOUR, 23 * HOUR, now - HOUR],
  ['two days ago', now - 48 * HOUR, undefined, undefined],
  ['exactly seven days ago', now - 168 * HOUR, undefined, undefined],
  ['just over seven days ago', now - 168 * HOUR - 1, 24 * HOUR, now],
  ['in the future, because the clock was set back', now + HOUR, 24 * HOUR, now],
  ['never', undefined, 24 * HOUR, now],
])('returns the time window of a retention offer first shown %s', (_case, startedAt, left, keeps) => {
  expect(getOfferWindow(startedAt, now)).toEqual(left && {left, startedAt: keeps})
})

test.each([
  [86_399, '23:59:59'],
  [61, '00:01:01'],
])('formats %d seconds', (seconds, text) => {
  expect(formatClock(seconds)).toBe(text)
})

test.each([
  ['', []],
  ['x'.repeat(21), [21]],
  ['x'.repeat(43), [21, 21, 1]],
])('breaks the tag %j into lines', (text, lengths) => {
  expect(splitIntoLines(text, 170, 20).map(({length}) => length)).toEqual(lengths)
})
