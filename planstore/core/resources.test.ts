import {expect, test} from 'vitest'
import {parsePromotionResources, promotionResource} from './resources'

test('finds a resource by the start of its key', () => {
  const resources = parsePromotionResources({top_bg_may: 'a.png', top_color_may: {color: '#FFF'}, top_bg_june: 'b.png'})
  expect(promotionResource(resources, 'top_bg_')).toEqual({protocolKey: 'top_bg_may', url: 'a.png'})
  expect(promotionResource(resources, 'top_color_')).toEqual({protocolKey: 'top_color_may', color: '#FFF'})
})

test('finds no resource if the server has none', () => {
  expect(promotionResource(parsePromotionResources(null), 'top_')).toBeUndefined()
})
