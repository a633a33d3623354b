import {expect, test} from 'vitest'
import {splitAtWord} from './splitAtWord'

test.each([
  ['whatever its capitals', 'A cat and a CAT', 'Cat', ['A ', '[cat]', ' and a ', '[CAT]']],
  ['as it is written, not as a pattern', 'a.b axb (c', 'a.b', ['[a.b]', ' axb (c']],
  ['with an open bracket', 'a (c', '(', ['a ', '[(]', 'c']],
  ['but not without a word', 'a cat', '', ['a cat']],
])('a word is found %s', (_case, text, word, pieces) => {
  expect(splitAtWord(text, word).map(piece => (piece.isWord ? `[${piece.text}]` : piece.text))).toEqual(pieces)
})
