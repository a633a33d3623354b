import {expect, test} from 'vitest'
import {readStore} from './appModel'
import {resourcesOf} from './promotionResources'

test('the looks of promotions are kept in a list for each user, as they always were', () => {
  const resources = [
    {protocolKey: 'title', color: '#111'},
    {protocolKey: 'picture', url: 'https://example.com/a.png'},
  ]
  const caches = {...readStore().dataCacheOverSea, UserPromotionResourceList: [{key: 'anna', resources}]}
  expect(resourcesOf(caches, 'anna')).toEqual({title: {color: '#111'}, picture: {url: 'https://example.com/a.png'}})
  expect(resourcesOf(caches, 'ben')).toEqual({})
})
