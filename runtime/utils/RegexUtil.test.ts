import {expect, test} from 'vitest'
import {RegexUtil} from './RegexUtil'

test.each([
  ['phone', '13800138000', true],
  ['phone', '+8613800138000', true],
  ['phone', '008613800138000', true],
  ['phone', '23800138000', false],
  ['phone', '1380013800', false],
  ['idCard', '11010520000229001x', true],
  ['idCard', '110105200404310010', false],
  ['idCard', '110105190002290010', false],
  ['idCard', '110105202302290010', false],
  ['idCard', '110105000229001', true],
] as const)('%s pattern matches %s: %s', (pattern, text, expected) => {
  expect(new RegexUtil()[pattern].test(text)).toBe(expected)
})
