import {t} from '@app/runtime/i18n/t'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {CheapGoodsItem} from '../core/services/mineServices'

/** Formats the lowest daily price in a list, such as "$0.33/day". Returns an empty string if no entry has a price. */
export function formatLowestPrice(list: unknown, priceField: 'dailySalePrice' | 'salePrice'): string {
  const goodsWithPrice = toRecords<CheapGoodsItem>(list).filter(goods => {
    const price = Number.parseFloat(String(goods[priceField]))
    return Number.isFinite(price)
  })
  const [cheapest] = goodsWithPrice.sort((a, b) => Number(a[priceField]) - Number(b[priceField]))
  if (!cheapest) return ''
  return `${cheapest.symbol ?? ''}${cheapest[priceField]}/${t('device_manager_day')}`
}
