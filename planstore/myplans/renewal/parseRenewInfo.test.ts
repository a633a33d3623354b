import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {formatBillingCycle, parseRenewInfo} from './parseRenewInfo'

await initI18n({tables: planStoreTables}, 'en-US')
const DAY_SECONDS = 86_400

test.each([
  [365, 'vipStrategy', 'day'],
  [372, 'vipStrategy', 'Yearly'],
  [31, 'vipStrategy', 'Monthly'],
  [366, 'petCareStrategy', 'Yearly'],
  [0, 'vipStrategy', 'Yearly'],
])('labels the billing cycle of %s days for %s as "%s"', (days, service, unit) => {
  expect(formatBillingCycle(String(days * DAY_SECONDS), service)).toBe(unit)
})

test("shows a card's last digits, and the order number without its period suffix", () => {
  const response = {payType: 'CARD', payWay: '4242', orderNo: 'A1B2_term3', serviceTime: 31 * DAY_SECONDS}
  const renewal = parseRenewInfo(response, 'vipStrategy')
  expect(renewal).toMatchObject({order: 'A1B2', isCard: true, contract: 'old'})
  expect(renewal.rows.map(({value}) => value)).toEqual(['Card', '**** **** **** **** 4242', 'Monthly', 'A1B2'])
})

test('shows an unknown payment method as the server sends it, and no rows without a value', () => {
  const {rows} = parseRenewInfo({payType: 'momo', orderNo: '_1'}, 'vipStrategy')
  expect(rows.map(({value}) => value)).toEqual(['momo'])
})
