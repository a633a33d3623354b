import {expect, test} from 'vitest'
import {applyTextRules, type TextRules} from './applyTextRules'

const digits = /^\d+$/

interface Case {
  typed: string
  /** Text of the field before the change. */
  before?: string
  rules?: TextRules
  /** Undefined if the change is rejected. */
  accepted: string | undefined
}

test.each<[string, Case]>([
  ['accepts any text without rules', {typed: 'a b', accepted: 'a b'}],
  ['rejects every change while it is locked', {typed: '', before: 'a', rules: {locked: true}, accepted: undefined}],
  ['accepts a text that matches the pattern', {typed: '12', rules: {match: digits}, accepted: '12'}],
  ["rejects a text that doesn't match the pattern", {typed: '12a', rules: {match: digits}, accepted: undefined}],
  ['accepts an empty text, whatever the pattern', {typed: '', rules: {match: digits}, accepted: ''}],
  [
    'rejects an empty text if the pattern applies to it too',
    {typed: '', rules: {match: digits, matchEmpty: true}, accepted: undefined},
  ],
  ['rejects a text with a forbidden character', {typed: 'a b', rules: {refuse: / /}, accepted: undefined}],
  [
    'replaces the text with the rewritten one',
    {typed: 'abc', rules: {rewrite: text => text.toUpperCase()}, accepted: 'ABC'},
  ],
  [
    'keeps the typed text if the rewrite returns undefined',
    {typed: 'abc', rules: {rewrite: () => undefined}, accepted: 'abc'},
  ],
  ['strips the unwanted characters', {typed: 'a&b=%', rules: {strip: /[&=%]/g}, accepted: 'ab'}],
])('a text field %s', (_case, {typed, before, rules, accepted}) => {
  expect(applyTextRules(typed, rules, before)).toBe(accepted)
})

test.each<[string, Case & {maxLength: number}]>([
  ['truncates a text that is too long', {typed: 'abcdefgh', maxLength: 5, accepted: 'abcde'}],
  ['never keeps half an emoji', {typed: 'ab😀', maxLength: 3, accepted: 'ab'}],
  ['never keeps half a flag', {typed: 'ab🇩🇪', maxLength: 5, accepted: 'ab'}],
  [
    'removes half a flag that is left over after the phone has cut the text',
    {before: 'ab', typed: 'a\u{1F1E9}b', maxLength: 4, accepted: 'ab'},
  ],
  ['never keeps a part of a family emoji', {typed: '👩‍👧‍👦', maxLength: 5, accepted: ''}],
  ['accepts a flag in place of another', {before: '🇩🇪', typed: '🇩🇰', maxLength: 4, accepted: '🇩🇰'}],
  [
    'ignores what is typed into a full text instead of cutting off its end',
    {before: 'abcde', typed: 'abXcde', maxLength: 5, accepted: 'abcde'},
  ],
  ['keeps as much of a pasted text as fits', {before: 'abc', typed: 'aXYZbc', maxLength: 5, accepted: 'aXYbc'}],
  [
    'accepts a deletion from a text that was already too long',
    {before: 'abcdefg', typed: 'abcdfg', maxLength: 3, accepted: 'abcdfg'},
  ],
  [
    "doesn't count stripped spaces and hyphens toward the limit",
    {typed: '12-34 56', rules: {strip: /\D/g}, maxLength: 6, accepted: '123456'},
  ],
])('a text field with a maximum length %s', (_case, {typed, before, rules, maxLength, accepted}) => {
  expect(applyTextRules(typed, {...rules, maxLength}, before)).toBe(accepted)
})

test('a pattern with the g flag matches each text from its start', () => {
  const rules = {match: /\d+/g}
  expect(applyTextRules('12', rules)).toBe('12')
  expect(applyTextRules('12', rules)).toBe('12')
})
