import {expect, test} from 'vitest'
import {acceptText, type TextRules} from './acceptText'

test.each<[string, string, TextRules, string | undefined, string?]>([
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
  ['no half of a flag', 'ab🇩🇪', {maxLength: 5}, 'ab'],
  ['no half of a flag that the phone has cut', 'a\u{1F1E9}b', {maxLength: 4}, 'ab', 'ab'],
  ['no part of a family', '👩‍👧‍👦', {maxLength: 5}, ''],
  ['a flag in place of another', '🇩🇰', {maxLength: 4}, '🇩🇰', '🇩🇪'],
  ['nothing typed into a full text, whose end stays', 'abXcde', {maxLength: 5}, 'abcde', 'abcde'],
  ['as much of a pasted text as has room', 'aXYZbc', {maxLength: 5}, 'aXYbc', 'abc'],
  ['a text that was too long before, less what was deleted', 'abcdfg', {maxLength: 3}, 'abcdfg', 'abcdefg'],
  ['a number whose blanks and hyphens need no room', '12-34 56', {strip: /\D/g, maxLength: 6}, '123456'],
])('takes %s', (_case, next, rules, accepted, before) => {
  expect(acceptText(next, rules, before)).toBe(accepted)
})

test('a pattern with the flag g judges every text from its start', () => {
  const rules = {match: /\d+/g}
  expect(['1', '12', '123'].map(text => acceptText(text, rules))).toEqual(['1', '12', '123'])
})
