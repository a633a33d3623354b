import {initI18n} from '@app/runtime/i18n/initI18n'
import {serviceTables} from '@app/texts/services/tables'
import {beforeEach, expect, test} from 'vitest'
import {money} from './money'

const setLanguage = (language: string) => initI18n({tables: serviceTables}, language)
beforeEach(() => setLanguage('en'))

test.each([
  ['two decimal places', '12.5', 'US$12.50'],
  ['no decimal places if the amount has no cents', '12.00', 'US$12'],
  ['a comma between thousands', 1_234_567.891, 'US$1,234,567.89'],
  ['a dash for an unknown amount', '-', 'US$-'],
  ['only the currency for a missing amount', null, 'US$'],
])('formats a price with %s', (_case, amount, text) => {
  expect(money('US$', amount)).toBe(text)
})

test('adds the unit', () => {
  expect(money('US$', 4.99, 'mo')).toBe('US$4.99/mo')
})

// German normally has a comma before the cents, but the server's own texts always have a period.
test('separates thousands by a non-breaking space in German', async () => {
  await setLanguage('de')
  expect(money('US$', 1_234_567.891)).toBe('US$1\u00a0234\u00a0567.89')
})

test('puts the amount before the currency in Hebrew, between characters that keep this order', async () => {
  const [rightToLeftMark, startIsolate, endIsolate] = ['\u200f', '\u2066', '\u2069']
  await setLanguage('he')
  expect(money('US$', 4.99)).toBe(`${rightToLeftMark}${startIsolate}4.99US$${endIsolate}`)
})

// The currencies of Kuwait, Bahrain and Oman have three decimal places.
test.each([
  ['KWD', 'KWD1.500'],
  ['د.ك', 'د.ك1.500'],
  ['.د.ب', '.د.ب1.500'],
  ['ر.ع.', 'ر.ع.1.500'],
  // Most currencies, such as the yuan, have two.
  ['¥', '¥1.50'],
])('uses the number of decimal places of the currency: %s', (currency, text) => {
  expect(money(currency, 1.5)).toBe(text)
})
