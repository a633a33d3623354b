import {shopOffers} from '../../planstore/data/shopOffers'
import {cheapestOf} from '../../planstore/goodsRecord'
import type {Fields} from '../../types'

/** Prices per day, with the higher one first, so that the app has to look for the lowest. */
const aDay = [0.5, 0.33].map(price => ({symbol: '$', salePrice: String(price)}))

/** The cheapest offers of each service. */
export const cheapGoods: Record<string, Fields[]> = {
  vipStrategy: cheapestOf(shopOffers, 'vipStrategy'),
  aiInsightStrategy: cheapestOf(shopOffers, 'aiInsightStrategy'),
  zoravEzavStrategy: aDay,
}
