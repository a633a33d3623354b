import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {readStore} from './appModel'
import {fetchCheapestOffers} from './fetchCheapestOffers'

test('stores the cheapest offers, sorted by daily price', async () => {
  const cheapList = ['0.66', '0.16', '0.26'].map(dailySalePrice => ({dailySalePrice, curSymbol: '€'}))
  simulatePhone().cloud({answers: {'vas.goodsInfo.GetCheapGoods': {cheapList}}})
  await fetchCheapestOffers()
  const {cheapGoodsList} = readStore().userLevelData
  expect(cheapGoodsList.map(({dailySalePrice}) => dailySalePrice)).toEqual(['0.16', '0.26', '0.66'])
})
