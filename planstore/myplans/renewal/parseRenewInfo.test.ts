import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {formatBillingCycle, parseRenewInfo} from './parseRenewInfo'

await initI18n({tables: planStoreTables}, 'en-US')
const DAY_SECONDS = 86_400

test.each([
  ['31 days', {days: 31, service: 'vipStrategy', label: 'Monthly'}],
  ['12 months of 31 days', {days: 12 * 31, service: 'vipStrategy', label: 'Yearly'}],
  ['366 days of pet care', {days: 366, service: 'petCareStrategy', label: 'Yearly'}],
  [
    "365 days, which is counted in days, as it isn't a whole number of 31-day months",
    {days: 365, service: 'vipStrategy', label: 'day'},
  ],
  ['0 days, which count as 0 years', {days: 0, service: 'vipStrategy', label: 'Yearly'}],
])('labels a billing cycle of %s', (_case, {days, service, label}) => {
  expect(formatBillingCycle(String(days * DAY_SECONDS), service)).toBe(label)
})

test('lists the payment method, the last digits of the card, the billing cycle and the order number', () => {
  const response = {payType: 'CARD', payWay: '4242', orderNo: 'A1B2', serviceTime: 31 * DAY_SECONDS}
  const {rows} = parseRenewInfo(response, 'vipStrategy')
  expect(rows.map(({value}) => value)).toEqual(['Card', '**** **** **** **** 4242', 'Monthly', 'A1B2'])
})

test('removes the billing period from the order number', () => {
  expect(parseRenewInfo({orderNo: 'A1B2_term3'}, 'vipStrategy').order).toBe('A1B2')
})

test('treats a card without a contract version as one of the old contract', () => {
  expect(parseRenewInfo({payType: 'CARD'}, 'vipStrategy')).toMatchObject({isCard: true, contract: 'old'})
})

test('shows an unknown payment method as the server sends it', () => {
  const {rows} = parseRenewInfo({payType: 'momo'}, 'vipStrategy')
  expect(rows).toMatchObject([{value: 'momo'}])
})

test('shows no row for an order number that is only a billing period', () => {
  expect(parseRenewInfo({orderNo: '_1'}, 'vipStrategy').rows).toEqual([])
})
