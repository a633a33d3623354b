import {expect, test} from 'vitest'
import {formatMegabytes} from './formatMegabytes'

test.each([
  ['a size', 1.5 * 1024 * 1024, '1.50'],
  ['an unknown size', undefined, '0'],
])('formats %s', (_case, bytes, text) => {
  expect(formatMegabytes(bytes)).toBe(text)
})
