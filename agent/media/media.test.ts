import {expect, test} from 'vitest'
import {formatFileSize} from './formatFileSize'
import {getTime} from './getTime'
import {uniqueFileName} from './uniqueFileName'

test.each([
  [0, '00:00'],
  [-5, '00:00'],
  ['text', '00:00'],
  [75, '01:15'],
  ['3900.7', '05:00'],
])('formats %s seconds as %s, leaving out full hours', (seconds, text) => expect(getTime(seconds)).toBe(text))

test.each([
  // A duration of 0 is shown without hours, like an unknown one.
  [0, '00:00'],
  [75, '0:01:15'],
  ['3900.7', '1:05:00'],
])('formats %s seconds with hours as %s', (seconds, text) => expect(getTime(seconds, true)).toBe(text))

test.each([
  [512_000, '500KB'],
  [1_536_000, '1M'],
])('rounds %d bytes to %s', (bytes, text) => expect(formatFileSize(bytes)).toBe(text))

test.each([
  ['before the extension', 'a.b.pdf', /^a\.b_\d+\.pdf$/],
  ['to a name without an extension', 'notes', /^notes_\d+$/],
  ['to a default name if there is none', '', /^default_\d+$/],
  ['to a name without its folders', '../../secret.txt', /^secret_\d+\.txt$/],
])('adds the time %s', (_case, fileName, expected) => expect(uniqueFileName(fileName)).toMatch(expected))
