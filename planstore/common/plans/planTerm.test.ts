import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {planTerm} from './planTerm'

await initI18n({tables: planStoreTables}, 'en-US')

const renewing = {renewFlag: true, endTime: '2126/12/31', remaindDays: 9}
const free = {freeFlag: true, startTime: '2126/01/01', endTime: '2126/01/31', remaindDays: 9}
const renewsKey = 'service_plan_card_next_charge_day'

test.each<[string, Parameters<typeof planTerm>, string]>([
  ['a renewing plan', [renewing], 'Renews on: 2126/12/31'],
  ['a renewing plan with an earlier payment', [{...renewing, nextDeductTime: '2126/12/30'}], 'Renews on: 2126/12/31'],
  ['the next payment date', [{...renewing, nextDeductTime: '2126/12/30'}, {renewsKey}], 'Renews on: 2126/12/30'],
  ['a missed renewal', [{...renewing, endTime: '2026/01/31'}], 'Payment failed'],
  ["a renewing plan that hasn't started", [{renewFlag: true, remaindDays: 31}], 'Days remaining: 31'],
  ['a free plan that renews', [{...free, renewFlag: true}], 'Renews on: 2126/01/31'],
  ['a free plan', [free], '2126/01/01 - 2126/01/31'],
  ["a free plan that hasn't started", [{freeFlag: true, remaindDays: 31}], ''],
  ['a free plan without its period', [free, {freePeriod: false}], 'Days remaining: 9'],
  ['a plan on its last day', [{endTime: '2126/12/31', remaindDays: 0}], 'Days remaining: 0'],
  ['an expired plan', [{strategyStatus: 'expired', remaindDays: 9}], 'Days remaining: 0'],
  ['an empty plan', [{}], ''],
])('%s', (_case, given, line) => {
  expect(planTerm(...given)).toBe(line)
})
