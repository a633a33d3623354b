import {shopOffers} from '../../planstore/data/shopOffers'
import {cheapestOf} from '../../planstore/goodsRecord'
import type {Fields} from '../../types'

/** The dearer one first: whoever wants the cheapest has to look. */
const aDay = [0.5, 0.33].map(price => ({symbol: '$', salePrice: String(price)}))

/** The cheapest offers of each service. */
export const cheapGoods: Record<string, Fields[]> = {
  vipStrategy: cheapestOf(shopOffers, 'vipStrategy'),
  aiInsightStrategy: cheapestOf(shopOffers, 'aiInsightStrategy'),
  zoravEzavStrategy: aDay,
}
