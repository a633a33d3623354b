import {getOverseaMyServiceMinPrice, getOverseaMyServiceOldMinPrice} from '../core/services/mineServices'
import {formatLowestPrice} from './formatLowestPrice'

/** Lowest daily price of each service, formatted for display, by charge type. */
export type Prices = Readonly<Record<string, string>>

const createPriceRequest = (chargeType: string) => ({chargeType, specKey: 'level', orderType: 'dailyPrice'}) as const

/**
 * Fetches the lowest price of each service. Rejects if any request fails, so that the cards show either all prices or
 * none.
 */
export async function fetchPrices(): Promise<Prices> {
  const [plan, snapshots, insight] = await Promise.all([
    getOverseaMyServiceMinPrice(createPriceRequest('vipStrategy')),
    getOverseaMyServiceOldMinPrice(createPriceRequest('zoravEzavStrategy')),
    getOverseaMyServiceMinPrice(createPriceRequest('aiInsightStrategy')),
  ])
  return {
    vipStrategy: formatLowestPrice(plan?.cheapList, 'dailySalePrice'),
    zoravEzavStrategy: formatLowestPrice(snapshots?.cheapList, 'salePrice'),
    aiInsightStrategy: formatLowestPrice(insight?.cheapList, 'dailySalePrice'),
  }
}
