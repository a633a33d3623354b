import {expect, test} from 'vitest'
import {splitMixedBidiText} from './unusedHelpers'

test('splits a text into numbers and the text between them', () => {
  const pieces = (text: string) => splitMixedBidiText(text).map(({text, ltr}) => (ltr ? [text] : text))
  expect(pieces('Save 20%! 5 ℃$3')).toEqual(['Save ', ['20%'], '! ', ['5 ℃'], ['$3']])
  expect(pieces('')).toEqual([])
})
