import {getOverseaMyServiceMinPrice, getOverseaMyServiceOldMinPrice} from '../core/services/mineServices'
import {priceText} from './priceText'

/** Lowest daily price of each service, formatted for display, by charge type. */
export type Prices = Readonly<Record<string, string>>

const about = (chargeType: string) => ({chargeType, specKey: 'level', orderType: 'dailyPrice'}) as const

/**
 * Fetches the lowest price of each service. Rejects if any request fails, so that the cards show either all prices or
 * none.
 */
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
