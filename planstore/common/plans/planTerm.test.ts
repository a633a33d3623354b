import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {planTerm} from './planTerm'

await initI18n({tables: planStoreTables}, 'en-US')

const renewing = {renewFlag: true, endTime: '2126/12/31', remaindDays: 9}
const free = {freeFlag: true, startTime: '2126/01/01', endTime: '2126/01/31', remaindDays: 9}
const renewsKey = 'service_plan_card_next_charge_day'

test.each<[string, Parameters<typeof planTerm>, string]>([
  ['it renews', [renewing], 'Renews on: 2126/12/31'],
  ['it renews, and is paid for on another day', [{...renewing, nextDeductTime: '2126/12/30'}], 'Renews on: 2126/12/31'],
  ['with the day of the payment', [{...renewing, nextDeductTime: '2126/12/30'}, {renewsKey}], 'Renews on: 2126/12/30'],
  ['its renewal has failed', [{...renewing, endTime: '2026/01/31'}], 'Payment failed'],
  ['it will renew, and waits', [{renewFlag: true, remaindDays: 31}], 'Days remaining: 31'],
  ['a free one that renews', [{...free, renewFlag: true}], 'Renews on: 2126/01/31'],
  ['it is free', [free], '2126/01/01 - 2126/01/31'],
  ['it is free, and waits', [{freeFlag: true, remaindDays: 31}], ''],
  ['it is free among others that are paid', [free, {freePeriod: false}], 'Days remaining: 9'],
  ['it ends', [{endTime: '2126/12/31', remaindDays: 0}], 'Days remaining: 0'],
  ['it is over', [{strategyStatus: 'expired', remaindDays: 9}], 'Days remaining: 0'],
  ['nothing is known', [{}], ''],
])('%s', (_case, given, line) => {
  expect(planTerm(...given)).toBe(line)
})
