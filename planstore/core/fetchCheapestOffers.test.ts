import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {readStore} from './appModel'
import {fetchCheapestOffers} from './fetchCheapestOffers'

test('stores the cheapest offers, sorted by daily price', async () => {
  simulatePhone()
  await fetchCheapestOffers()
  const prices = readStore().userLevelData.cheapGoodsList.map(({dailySalePrice}) => Number(dailySalePrice))
  expect(prices).not.toHaveLength(0)
  expect(prices).toEqual([...prices].sort((one, other) => one - other))
})
