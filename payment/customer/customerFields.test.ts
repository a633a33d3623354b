import {describe, expect, test} from 'vitest'
import {canSubmit, formatFieldInput, isInvalid, parsePhoneNumber} from './customerFields'
import {type CustomerFieldKey, UserCustomerInfoModel} from './UserCustomerInfoModel'

test.each([
  ['adds the hyphen after five digits', {before: '1234', typed: '12345', shown: '12345-'}],
  ['removes the hyphen along with the digit after it', {before: '12345-6', typed: '12345-', shown: '12345'}],
  ['removes a hyphen typed too early', {before: '1234', typed: '1234-', shown: '1234'}],
  [
    'keeps the hyphen while the last digits are deleted',
    {before: '12345-6789', typed: '12345-678', shown: '12345-678'},
  ],
  ['ignores a digit typed into a complete number', {before: '98765-4321', typed: '987165-4321', shown: '98765-4321'}],
  ['formats a pasted number', {before: '', typed: '123456789', shown: '12345-6789'}],
  ['cuts off a pasted number that is too long', {before: '', typed: '98765 4321 0', shown: '98765-4321'}],
  ['formats a number pasted over a complete one', {before: '98765-4321', typed: '123456789', shown: '12345-6789'}],
  ['lets the user delete only the hyphen', {before: '98765-4321', typed: '987654321', shown: '987654321'}],
])('%s in a phone number', (_rule, {before, typed, shown}) => {
  expect(formatFieldInput('majorPhone', typed, before)).toBe(shown)
})

test.each([
  ['drops everything but digits', {before: '1', typed: '1a', shown: '1'}],
  ['extracts the digits of pasted text', {before: '', typed: '(11)', shown: '11'}],
  ['ignores a third digit', {before: '11', typed: '121', shown: '11'}],
])('%s in an area code', (_rule, {before, typed, shown}) => {
  expect(formatFieldInput('minorPhone', typed, before)).toBe(shown)
})

test('keeps a name as it is typed', () => {
  expect(formatFieldInput('name', 'A 1-b', 'A 1-')).toBe('A 1-b')
})

test.each([
  ['email', 'a.b-c@d.example.co'],
  ['email', ' zoë+plans@münchen.example '],
  ['majorPhone', '12345-6789'],
  ['name', ' '],
  // Users pick the country from a list, so it can't be invalid. Without one, the purchase button stays disabled.
  ['country', ''],
] as const)('accepts the %s "%s"', (key, text) => {
  expect(isInvalid(key, text)).toBe(false)
})

test.each([
  ['email', 'a b@c.example'],
  ['email', 'a@b'],
  ['email', 'a@b.c'],
  ['email', 'a@b.example.'],
  // A pattern with nested repetitions would take forever to reject this one.
  ['email', `${'a'.repeat(60)}@${'b'.repeat(60)}!`],
  ['minorPhone', '1'],
  ['majorPhone', '12345-678'],
] as const)('rejects the %s "%s"', (key, text) => {
  expect(isInvalid(key, text)).toBe(true)
})

test.each([
  ['without a country code', '(11) 98765-4321'],
  ['with a country code', '+55 11 98765 4321'],
])('splits a pasted phone number %s', (_case, text) => {
  expect(parsePhoneNumber(text)).toEqual({minorPhone: '11', majorPhone: '98765-4321'})
})

test("doesn't split a phone number without an area code", () => {
  expect(parsePhoneNumber('98765-4321')).toBeUndefined()
})

describe('the purchase button', () => {
  const {updateCPFField, resetForm} = UserCustomerInfoModel.reducers

  function fillIn(keys: CustomerFieldKey[]) {
    let state = resetForm()
    for (const key of keys) state = updateCPFField(state, {key, field: {value: 'x'}})
    return state
  }

  test('is enabled once all fields are filled in', () => {
    const form = fillIn(['country', 'name', 'email', 'minorPhone', 'majorPhone'])
    expect(canSubmit(form.CPFinfo)).toBe(true)
  })

  test('stays disabled without a country', () => {
    const form = fillIn(['name', 'email', 'minorPhone', 'majorPhone'])
    expect(canSubmit(form.CPFinfo)).toBe(false)
  })

  test('is disabled while a field is invalid', () => {
    const form = fillIn(['country', 'name', 'email', 'minorPhone', 'majorPhone'])
    const invalidForm = updateCPFField(form, {key: 'name', field: {isInvalid: true}})
    expect(canSubmit(invalidForm.CPFinfo)).toBe(false)
  })
})
