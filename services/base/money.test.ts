import {initI18n} from '@app/runtime/i18n/initI18n'
import {serviceTables} from '@app/texts/services/tables'
import {expect, test} from 'vitest'
import {money} from './money'

test.each([
  ['en', 4.99, 'mo', 'US$4.99/mo'],
  ['en', '12.5', '', 'US$12.50'],
  ['en', '1234.00', '', 'US$1,234'],
  ['de', 1_234_567.891, 'Jahr', 'US$1\u00a0234\u00a0567.89/Jahr'],
  ['he', 4.99, 'חודש', '\u200f\u20664.99US$\u2069/חודש'],
  ['en', null, '', 'US$'],
  ['en', '-', '', 'US$-'],
])('formats a price in %s: %j per "%s"', async (language, amount, unit, written) => {
  await initI18n({tables: serviceTables}, language)
  expect(money('US$', amount, unit)).toBe(written)
})

test.each([
  ['KWD', 1.525, 'KWD1.525'],
  ['د.ك', '1.5', 'د.ك1.500'],
  ['.د.ب', 0.099, '.د.ب0.099'],
  ['ر.ع.', 1250, 'ر.ع.1,250'],
  ['¥', 1.525, '¥1.52'],
])('uses the number of decimal places of the currency: %s', async (currency, amount, written) => {
  await initI18n({tables: serviceTables}, 'en')
  expect(money(currency, amount)).toBe(written)
})
