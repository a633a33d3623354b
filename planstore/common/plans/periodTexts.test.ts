import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {formatPeriodUnit, formatPlanNameByPeriod, formatPricePeriod, vipPlanFormat} from './periodTexts'

await initI18n({tables: planStoreTables}, 'en-US')

test.each([
  [31, 'Monthly plan', 'Monthly plan', 'mo', 'mo'],
  [93, 'Monthly plan *3', 'Monthly plan', 'mo', ' 3 months'],
  [372, 'Annual plan', 'Annual plan', 'yr', 'yr'],
  [744, 'Annual plan *2', 'Annual plan', 'yr', ' 2 years'],
  [7, '7 day plan', '7 day plan', 'mo', '7 days'],
  [1.5, '1.5 day plan', '1.5 day plan', 'mo', '1.5 days'],
  [1, '1 day plan', '1 day plan', 'mo', ' day'],
  [0, 'Annual plan', '', 'yr', 'yr'],
])('names a period of %s days', (days, name, plainName, unit, counted) => {
  const seconds = days * 86_400
  expect([formatPlanNameByPeriod(seconds), vipPlanFormat(seconds)]).toEqual([name, plainName])
  expect([formatPeriodUnit(String(seconds)), formatPricePeriod(seconds)]).toEqual([unit, counted])
})
