import {getOverseaMyServiceMinPrice, getOverseaMyServiceOldMinPrice} from '../core/services/mineServices'
import {priceText} from './priceText'

/** Kind of service to its lowest price of a day. */
export type Prices = Readonly<Record<string, string>>

const about = (chargeType: string) => ({chargeType, specKey: 'level', orderType: 'dailyPrice'}) as const

/** All prices, or none: cards that can be compared show the same. */
export async function loadPrices(): Promise<Prices> {
  const [plan, snapshots, insight] = await Promise.all([
    getOverseaMyServiceMinPrice(about('vipStrategy')),
    getOverseaMyServiceOldMinPrice(about('zoravEzavStrategy')),
    getOverseaMyServiceMinPrice(about('aiInsightStrategy')),
  ])
  return {
    vipStrategy: priceText(plan?.cheapList, 'dailySalePrice'),
    zoravEzavStrategy: priceText(snapshots?.cheapList, 'salePrice'),
    aiInsightStrategy: priceText(insight?.cheapList, 'dailySalePrice'),
  }
}
