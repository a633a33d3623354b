import {expect, test} from 'vitest'
import {splitAtWord} from './splitAtWord'

test.each([
  ['regardless of case', 'A cat and a CAT', 'Cat', ['A ', '[cat]', ' and a ', '[CAT]']],
  ['literally, not as a regular expression', 'a.b axb (c', 'a.b', ['[a.b]', ' axb (c']],
  ['even if it is an opening bracket', 'a (c', '(', ['a ', '[(]', 'c']],
  ['only if it is not empty', 'a cat', '', ['a cat']],
])('finds a word %s', (_case, text, word, pieces) => {
  expect(splitAtWord(text, word).map(piece => (piece.isWord ? `[${piece.text}]` : piece.text))).toEqual(pieces)
})
