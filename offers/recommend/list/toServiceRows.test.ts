import {expect, test} from 'vitest'
import {parseOffer} from '../../shared/parseOffer'
import {toServiceRows} from './toServiceRows'

test.each([
  ['mobile data', 'dataPlan', {chargeType: 'networkCardStrategy', status: 'notExist'}],
  ['an expired plan', 'offered', {chargeType: 'vipStrategy', status: 'expired'}],
  ['a plan that the camera never had', 'offered', {chargeType: 'vipStrategy', status: 'notExist'}],
  // The list assumes that such a plan is in use.
  ['a plan without a status', 'active', {chargeType: 'vipStrategy'}],
  ['an unknown service in use', 'active', {chargeType: 'unknown', status: 'soonExpire'}],
])('%s gets the card "%s"', (_case, row, record) => {
  const offer = parseOffer(record, 'list')
  expect(toServiceRows([offer])).toEqual([{row, offer}])
})
