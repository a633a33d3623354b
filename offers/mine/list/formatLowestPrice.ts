import {t} from '@app/runtime/i18n/t'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {CheapGoodsItem} from '../core/services/mineServices'

/** Formats the lowest daily price in a list, such as "$0.33/day". Returns an empty string if no entry has a price. */
export function formatLowestPrice(list: unknown, price: 'dailySalePrice' | 'salePrice'): string {
  const [cheapest] = toRecords<CheapGoodsItem>(list)
    .filter(goods => Number.isFinite(Number.parseFloat(String(goods[price]))))
    .sort((a, b) => Number(a[price]) - Number(b[price]))
  return cheapest ? `${cheapest.symbol ?? ''}${cheapest[price]}/${t('device_manager_day')}` : ''
}
