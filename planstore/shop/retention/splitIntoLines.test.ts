import {expect, test} from 'vitest'
import {splitIntoLines} from './splitIntoLines'

test.each([
  ['no text', {text: '', lines: []}],
  ['a text that just fits', {text: '12345', lines: ['12345']}],
  ['a longer text', {text: '1234567890x', lines: ['12345', '67890', 'x']}],
])('breaks %s into lines', (_case, {text, lines}) => {
  // With this font size, a letter is 4 points wide.
  expect(splitIntoLines(text, 5 * 4 + 3, 10)).toEqual(lines)
})
