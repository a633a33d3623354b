import type {Amount} from '../types'
import type {Goods} from './types'

/** Whether a plan renews, and costs less now than later. */
export const isCheaperAtFirst = (
  {renewFlag, price, salePrice}: Pick<Goods, 'renewFlag' | 'price' | 'salePrice'>,
  currentPrice: Amount = price.displayPrice,
): boolean => renewFlag === 'renew' && Number(currentPrice) < Number(salePrice)
