import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {parseTrial} from '../../core/goods/parseTrial'
import {toGoods} from '../../core/goods/toGoods'
import {getOfferLayout} from './getOfferLayout'

const ROW_GROUP = 'release_group1'
const COLUMN_GROUP = 'release_group2'

const yearlyTrial = parseTrial({specObject: {serviceTime: YEAR}})
const monthlyTrial = parseTrial({specObject: {serviceTime: MONTH}})
const promotions = [toGoods({serviceTime: YEAR}), toGoods({serviceTime: MONTH})]

test.each([
  ['uses the row layout for the first test group', ROW_GROUP, 'row'],
  ['uses the column layout for the second test group', COLUMN_GROUP, 'column'],
  ['uses the standard layout outside the test groups', undefined, 'standard'],
])('%s if a yearly trial comes first', (_case, testGroup, layout) => {
  expect(getOfferLayout([yearlyTrial, monthlyTrial], testGroup)).toBe(layout)
})

test.each([
  ['a monthly trial comes first', [monthlyTrial, yearlyTrial]],
  ['all trials are yearly', [yearlyTrial, yearlyTrial]],
  ['there is only one trial', [yearlyTrial]],
  ['promotions replace the trials', promotions],
])('uses the standard layout even for a test group if %s', (_case, offers) => {
  expect(getOfferLayout(offers, ROW_GROUP)).toBe('standard')
})
