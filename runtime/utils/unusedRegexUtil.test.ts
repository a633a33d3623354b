import {expect, test} from 'vitest'
import {RegexUtil} from './unusedRegexUtil'

const {phone, idCard} = new RegexUtil()

test.each(['13800138000', '+8613800138000', '008613800138000'])('%s is a mobile number', number => {
  expect(number).toMatch(phone)
})

test.each([
  ["doesn't start with 1", '23800138000'],
  ['is too short', '1380013800'],
])('a mobile number is invalid if it %s', (_case, number) => {
  expect(number).not.toMatch(phone)
})

// The number of a mainland ID card starts with six digits for the region, followed by the birthday.

test.each([
  ['February 29 in 2000', '11010520000229001x'],
  ['February 29 in the two-digit year "00" of an old card', '110105000229001'],
])('an ID card may have %s as the birthday', (_case, number) => {
  expect(number).toMatch(idCard)
})

test.each([
  ['April 31', '110105200404310010'],
  ['February 29 in 1900', '110105190002290010'],
  ['February 29 in 2023', '110105202302290010'],
])('an ID card with %s as the birthday is invalid', (_case, number) => {
  expect(number).not.toMatch(idCard)
})
