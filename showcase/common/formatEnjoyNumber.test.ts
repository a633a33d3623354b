import {expect, test} from 'vitest'
import {formatEnjoyNumber} from './formatEnjoyNumber'

test.each([
  ['a small count in full', 999, '999'],
  ['thousands with one decimal', 2500, '2.5k'],
  ['a decimal rounded down', 9999, '9.9k'],
  ['no decimal if it is 0', 1099, '1k'],
  ['no decimal from 10,000 on', 10_500, '10k'],
  ['a count that is a string', '2500', '2.5k'],
  ['a missing count as 0', undefined, '0'],
])('shows %s: %s becomes %s', (_rule, count, text) => {
  expect(formatEnjoyNumber(count)).toBe(text)
})
