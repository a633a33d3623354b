import {expect, test} from 'vitest'
import {isAddressComplete, parseTaxAddress} from './taxAddress'

const address = {streetAddress: '1 Elm', city: 'Austin', region: 'Texas', postalCode: '73301', country: 'US'}

test('accepts an address with all fields', () => {
  expect(isAddressComplete(parseTaxAddress(address))).toBe(true)
})

test.each(['streetAddress', 'city', 'region', 'postalCode', 'country'])('requires the field `%s`', field => {
  expect(isAddressComplete(parseTaxAddress({...address, [field]: null}))).toBe(false)
})

test('requires no other field if the country is "Other"', () => {
  expect(isAddressComplete(parseTaxAddress({country: 'other'}))).toBe(true)
})
