import {expect, test} from 'vitest'
import {applyTextRules, type TextRules} from './applyTextRules'

test.each<[string, string, TextRules, string | undefined, string?]>([
  ['accepts any text without rules', 'a b', {}, 'a b'],
  ['accepts a text that matches the pattern', '12', {match: /^\d+$/}, '12'],
  ["rejects a text that doesn't match the pattern", '12a', {match: /^\d+$/}, undefined],
  ['accepts an empty text, whatever the pattern', '', {match: /^\d+$/}, ''],
  ['rejects an empty text if the pattern applies to it too', '', {match: /^\d+$/, matchEmpty: true}, undefined],
  ['rejects a text with a forbidden character', 'a b', {refuse: / /}, undefined],
  ['replaces the text with the rewritten one', 'abc', {rewrite: text => text.toUpperCase()}, 'ABC'],
  ['keeps the typed text if the rewrite returns undefined', 'abc', {rewrite: () => undefined}, 'abc'],
  ['strips the unwanted characters', 'a&b=%', {strip: /['"\\&={}+?%]/g}, 'ab'],
  ['truncates a text that is too long', 'abcdefgh', {maxLength: 5}, 'abcde'],
  ['never keeps half an emoji', 'ab😀', {maxLength: 3}, 'ab'],
  ['never keeps half a flag', 'ab🇩🇪', {maxLength: 5}, 'ab'],
  ['removes half a flag that is left over after the phone has cut the text', 'a\u{1F1E9}b', {maxLength: 4}, 'ab', 'ab'],
  ['never keeps a part of a family emoji', '👩‍👧‍👦', {maxLength: 5}, ''],
  ['accepts a flag in place of another', '🇩🇰', {maxLength: 4}, '🇩🇰', '🇩🇪'],
  ['ignores what is typed into a full text instead of cutting off its end', 'abXcde', {maxLength: 5}, 'abcde', 'abcde'],
  ['keeps as much of a pasted text as fits', 'aXYZbc', {maxLength: 5}, 'aXYbc', 'abc'],
  ['accepts a deletion from a text that was already too long', 'abcdfg', {maxLength: 3}, 'abcdfg', 'abcdefg'],
  ["doesn't count stripped spaces and hyphens toward the limit", '12-34 56', {strip: /\D/g, maxLength: 6}, '123456'],
])('a text field %s', (_case, next, rules, accepted, before) => {
  expect(applyTextRules(next, rules, before)).toBe(accepted)
})

test('a pattern with the g flag matches every text from its start', () => {
  const rules = {match: /\d+/g}
  expect(['1', '12', '123'].map(text => applyTextRules(text, rules))).toEqual(['1', '12', '123'])
})
