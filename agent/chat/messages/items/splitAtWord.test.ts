import {expect, test} from 'vitest'
import {splitAtWord} from './splitAtWord'

test.each([
  ['in any case', {text: 'A cat and a CAT', word: 'Cat', marked: ['A ', '[cat]', ' and a ', '[CAT]']}],
  ['literally, not as a regular expression', {text: 'a.b axb (c', word: 'a.b', marked: ['[a.b]', ' axb (c']}],
  ['even if it is an opening bracket', {text: 'a (c', word: '(', marked: ['a ', '[(]', 'c']}],
  ['only if it is not empty', {text: 'a cat', word: '', marked: ['a cat']}],
])('finds a word %s', (_case, {text, word, marked}) => {
  const pieces = splitAtWord(text, word)
  expect(pieces.map(piece => (piece.isWord ? `[${piece.text}]` : piece.text))).toEqual(marked)
})
