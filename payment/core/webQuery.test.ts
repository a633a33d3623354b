import {expect, test} from 'vitest'
import {addPropsToH5Url, addPropsToNativeUrl} from './webQuery'

test.each([
  ['a string that looks like another parameter', 'a&result=success', 'a%26result=success'],
  ['a string with other special characters', '50%+', '50%25%2B'],
  // The payment pages don't expect "#".
  ['a string with "#", which is dropped', '#1', '1'],
  ['false', false, 'false'],
  ['null', null, ''],
  ['a list', [1], '[1]'],
])('adds %s to a payment center URL as a single parameter', (_case, value, text) => {
  expect(addPropsToH5Url('https://pay/#/PayCenter', {value, end: 1})).toBe(
    `https://pay/#/PayCenter?value=${text}&end=1&`,
  )
})

test('omits falsy values except 0 from links into the app', () => {
  expect(addPropsToNativeUrl('orvel://x', {count: 0, isFree: false, id: 'a'})).toBe('orvel://x?count=0&id=a')
})

test('keeps links into the app unchanged without parameters', () => {
  expect(addPropsToNativeUrl('orvel://x')).toBe('orvel://x')
})
