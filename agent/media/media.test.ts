import {expect, test} from 'vitest'
import {formatFileSize} from './formatFileSize'
import {getTime} from './getTime'
import {uniqueFileName} from './uniqueFileName'

test.each([
  [0, '00:00', '00:00'],
  [-5, '00:00', '00:00'],
  ['text', '00:00', '00:00'],
  [75, '01:15', '0:01:15'],
  ['3900.7', '05:00', '1:05:00'],
])('formats %s seconds as %s, with hours as %s', (seconds, short, long) => {
  expect([getTime(seconds), getTime(seconds, true)]).toEqual([short, long])
})

test.each([
  [512_000, '500KB'],
  [1_536_000, '1M'],
])('formats %d bytes as %s', (bytes, text) => expect(formatFileSize(bytes)).toBe(text))

test.each([
  ['a.b.pdf', /^a\.b_\d+\.pdf$/],
  ['notes', /^notes_\d+$/],
  ['', /^default_\d+$/],
  ['../../secret.txt', /^secret_\d+\.txt$/],
])('creates a unique file name for %j', (name, saved) => expect(uniqueFileName(name)).toMatch(saved))
