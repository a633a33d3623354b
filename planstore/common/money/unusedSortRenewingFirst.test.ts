import {expect, test} from 'vitest'
import {sortRenewingFirst} from './unusedSortRenewingFirst'

test('puts renewing plans first, and keeps the order otherwise', () => {
  const plans = [
    {id: 'a', renewFlag: false},
    {id: 'b', renewFlag: true},
    {id: 'c', renewFlag: false},
    {id: 'd', renewFlag: true},
  ]
  expect(sortRenewingFirst(plans).map(({id}) => id)).toEqual(['b', 'd', 'a', 'c'])
})
