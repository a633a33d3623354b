import {expect, test} from 'vitest'
import {acceptText, type TextRules} from './acceptText'

test.each<[string, string, TextRules, string | undefined]>([
  ['anything without rules', 'a b', {}, 'a b'],
  ['a text that matches', '12', {match: /^\d+$/}, '12'],
  ['no text that does not match', '12a', {match: /^\d+$/}, undefined],
  ['the empty text whatever the pattern says', '', {match: /^\d+$/}, ''],
  ['no empty text when the pattern is to judge it too', '', {match: /^\d+$/, matchEmpty: true}, undefined],
  ['no text with a refused part', 'a b', {refuse: / /}, undefined],
  ['the rewritten text', 'abc', {rewrite: text => text.toUpperCase()}, 'ABC'],
  ['the typed text when a rewrite returns none', 'abc', {rewrite: () => undefined}, 'abc'],
  ['the text without the stripped characters', 'a&b=%', {strip: /['"\\&={}+?%]/g}, 'ab'],
  ['a cut text', 'abcdefgh', {maxLength: 5}, 'abcde'],
  ['no half of an emoji', 'ab😀', {maxLength: 3}, 'ab'],
])('takes %s', (_case, next, rules, accepted) => {
  expect(acceptText(next, rules)).toBe(accepted)
})

test('a pattern with the flag g judges every text from its start', () => {
  const rules = {match: /\d+/g}
  expect(['1', '12', '123'].map(text => acceptText(text, rules))).toEqual(['1', '12', '123'])
})
