import {shopOffers} from '../../planstore/data/shopOffers'
import {getCheapestOffers} from '../../planstore/toGoodsRecord'
import type {Fields} from '../../types'

/** Prices per day, with the higher one first, so that the app has to look for the lowest. */
const dailyPrices = [0.5, 0.33].map(price => ({symbol: '$', salePrice: String(price)}))

/** Cheapest offers, keyed by type of service. */
export const cheapestOffers: Record<string, Fields[]> = {
  vipStrategy: getCheapestOffers(shopOffers, 'vipStrategy'),
  aiInsightStrategy: getCheapestOffers(shopOffers, 'aiInsightStrategy'),
  zoravEzavStrategy: dailyPrices,
}
