import {expect, test} from 'vitest'
import {findCountry, groupCountries, loadCountryGroups, toCountrySections} from './countryGroups'
import {canSubmit, formatFieldInput, isInvalid, parsePhoneNumber} from './customerFields'
import {UserCustomerInfoModel} from './UserCustomerInfoModel'

test.each([
  ['majorPhone', ['1', '12', '123', '1234', '12345', '12345-6'], '12345-6'],
  ['majorPhone', ['123456789'], '12345-6789'],
  ['majorPhone', ['12345-6789', '12345-678'], '12345-678'],
  ['majorPhone', ['12345-67', '12345-'], '12345'],
  ['majorPhone', ['1234-'], '1234'],
  ['majorPhone', ['98765-4321', '987165-4321'], '98765-4321'],
  ['majorPhone', ['98765 4321 0'], '98765-4321'],
  ['majorPhone', ['98765-4321', '123456789'], '12345-6789'],
  ['majorPhone', ['98765-4321', '987654321'], '987654321'],
  ['minorPhone', ['1a'], '1'],
  ['minorPhone', ['(11)', '121'], '11'],
  ['name', ['A 1-b'], 'A 1-b'],
] as const)('formats %s as the user types %j', (key, texts, shown) => {
  expect(texts.reduce((before: string, text) => formatFieldInput(key, text, before), '')).toBe(shown)
})

test.each([
  ['email', 'a.b-c@d.example.co', false],
  ['email', ' zoë+plans@münchen.example ', false],
  ['email', 'a b@c.example', true],
  ['email', 'a@b', true],
  ['email', 'a@b.c', true],
  ['email', 'a@b.example.', true],
  ['email', `${'a'.repeat(60)}@${'b'.repeat(60)}!`, true],
  ['minorPhone', '1', true],
  ['majorPhone', '12345-6789', false],
  ['majorPhone', '12345-678', true],
  ['name', ' ', false],
  ['country', '', false],
] as const)("isInvalid('%s', '%s') returns %s", (key, text, wrong) => {
  expect(isInvalid(key, text)).toBe(wrong)
})

test.each([
  ['(11) 98765-4321', {minorPhone: '11', majorPhone: '98765-4321'}],
  ['+55 11 98765 4321', {minorPhone: '11', majorPhone: '98765-4321'}],
  ['98765-4321', undefined],
])('parses the pasted phone number %s as %j', (text, fields) => {
  expect(parsePhoneNumber(text)).toEqual(fields)
})

test('lets the user submit only when all fields, including the country, are filled in and valid', () => {
  const {updateCPFField, resetForm} = UserCustomerInfoModel.reducers
  let state = resetForm()
  for (const key of ['name', 'email', 'minorPhone', 'majorPhone'] as const)
    state = updateCPFField(state, {key, field: {value: 'x'}})
  expect(canSubmit(state.CPFinfo)).toBe(false)
  state = updateCPFField(state, {key: 'country', field: {value: 'Chile', code: 'CL'}})
  expect(canSubmit(state.CPFinfo)).toBe(true)
  expect(canSubmit(updateCPFField(state, {key: 'name', field: {isInvalid: true}}).CPFinfo)).toBe(false)
})

test.each([
  ['pt_BR', 'Alemanha'],
  ['es-MX', 'Alemania'],
  ['fr', 'Germany'],
])('loads the country names for the locale %s', async (language, germany) => {
  const groups = await loadCountryGroups(language)
  expect(findCountry(groups, 'DE')?.Name).toBe(germany)
})

test('groups countries by first letter, or under "Others" if it is not A to Z', () => {
  const groups = groupCountries(['Åland', 'Peru', 'Oman', 'Palau'].map(Name => ({Name, ISO_code: Name})))
  expect(toCountrySections(groups).map(({title, data}) => [title, ...data.map(({Name}) => Name)])).toEqual([
    ['O', 'Oman'],
    ['Others', 'Åland'],
    ['P', 'Palau', 'Peru'],
  ])
})
