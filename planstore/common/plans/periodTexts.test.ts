import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {formatPeriodUnit, formatPlanNameByPeriod, formatPricePeriod, vipPlanFormat} from './periodTexts'

await initI18n({tables: planStoreTables}, 'en-US')

const DAY_SECONDS = 86_400

test.each([
  [31, {name: 'Monthly plan', nameWithoutCount: 'Monthly plan', unit: 'mo', pricePeriod: 'mo'}],
  [93, {name: 'Monthly plan *3', nameWithoutCount: 'Monthly plan', unit: 'mo', pricePeriod: ' 3 months'}],
  [372, {name: 'Annual plan', nameWithoutCount: 'Annual plan', unit: 'yr', pricePeriod: 'yr'}],
  [744, {name: 'Annual plan *2', nameWithoutCount: 'Annual plan', unit: 'yr', pricePeriod: ' 2 years'}],
  [7, {name: '7 day plan', nameWithoutCount: '7 day plan', unit: 'mo', pricePeriod: '7 days'}],
  [1.5, {name: '1.5 day plan', nameWithoutCount: '1.5 day plan', unit: 'mo', pricePeriod: '1.5 days'}],
  [1, {name: '1 day plan', nameWithoutCount: '1 day plan', unit: 'mo', pricePeriod: ' day'}],
  [0, {name: 'Annual plan', nameWithoutCount: '', unit: 'yr', pricePeriod: 'yr'}],
])('names a period of %s days', (days, texts) => {
  const seconds = days * DAY_SECONDS
  expect({
    name: formatPlanNameByPeriod(seconds),
    nameWithoutCount: vipPlanFormat(seconds),
    unit: formatPeriodUnit(String(seconds)),
    pricePeriod: formatPricePeriod(seconds),
  }).toEqual(texts)
})
