import {expect, test} from 'vitest'
import {splitIntoLines} from './splitIntoLines'

const FONT_SIZE = 10
/** Estimated width of a letter in this font size. */
const LETTER_WIDTH = 4
/** Leaves some space after the fifth letter, but not enough for another one. */
const MAX_WIDTH = 5 * LETTER_WIDTH + 3

test.each([
  ['no text', {text: '', lines: []}],
  ['a text that just fits', {text: '12345', lines: ['12345']}],
  ['a longer text', {text: '1234567890x', lines: ['12345', '67890', 'x']}],
])('breaks %s into lines of up to five letters', (_case, {text, lines}) => {
  expect(splitIntoLines(text, MAX_WIDTH, FONT_SIZE)).toEqual(lines)
})
