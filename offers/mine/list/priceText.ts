import {t} from '@app/runtime/i18n/t'
import {recordsOf} from '@app/runtime/read/recordsOf'
import type {CheapGoodsItem} from '../core/services/mineServices'

/**
 * Formats the lowest daily price in a list with the amount as the server sent it, such as "$0.33/day". Empty if no
 * entry has a price.
 */
export function priceText(list: unknown, price: 'dailySalePrice' | 'salePrice'): string {
  const [cheapest] = recordsOf<CheapGoodsItem>(list)
    .filter(goods => Number.isFinite(Number.parseFloat(String(goods[price]))))
    .sort((a, b) => Number(a[price]) - Number(b[price]))
  return cheapest ? `${cheapest.symbol ?? ''}${cheapest[price]}/${t('device_manager_day')}` : ''
}
