import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {formatPlanTerm} from './formatPlanTerm'

await initI18n({tables: planStoreTables}, 'en-US')

const renewing = {renewFlag: true, endTime: '2126/12/31', remaindDays: 9}
const free = {freeFlag: true, startTime: '2126/01/01', endTime: '2126/01/31', remaindDays: 9}
/** Text for the next payment date, which only some cards have. */
const renewsKey = 'service_plan_card_next_charge_day'

test.each<[string, Parameters<typeof formatPlanTerm>, string]>([
  ['shows when a plan renews', [renewing], 'Renews on: 2126/12/31'],
  [
    'shows the end of the paid period by default, even if the next payment is due earlier',
    [{...renewing, nextDeductTime: '2126/12/30'}],
    'Renews on: 2126/12/31',
  ],
  [
    'shows the next payment date if there is a text for it',
    [{...renewing, nextDeductTime: '2126/12/30'}, {renewsKey}],
    'Renews on: 2126/12/30',
  ],
  ['shows a missed renewal as a failed payment', [{...renewing, endTime: '2026/01/31'}], 'Payment failed'],
  [
    "shows the days left of a renewing plan that hasn't started",
    [{renewFlag: true, remaindDays: 31}],
    'Days remaining: 31',
  ],
  ['shows when a free plan renews', [{...free, renewFlag: true}], 'Renews on: 2126/01/31'],
  ['shows the period of a free plan', [free], '2126/01/01 - 2126/01/31'],
  ["shows nothing for a free plan that hasn't started", [{freeFlag: true, remaindDays: 31}], ''],
  ['shows the days left of a free plan if `freePeriod` is false', [free, {freePeriod: false}], 'Days remaining: 9'],
  ["shows 0 days left on a plan's last day", [{endTime: '2126/12/31', remaindDays: 0}], 'Days remaining: 0'],
  ['shows 0 days left for an expired plan', [{strategyStatus: 'expired', remaindDays: 9}], 'Days remaining: 0'],
  ['shows nothing for a plan without data', [{}], ''],
])('%s', (_case, given, line) => {
  expect(formatPlanTerm(...given)).toBe(line)
})
