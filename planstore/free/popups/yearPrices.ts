import {t} from '@app/runtime/i18n/t'
import {pricePerMonth} from '../../common/money/pricePerMonth'
import {toCents} from '../../common/money/toCents'
import type {Goods} from '../../core/goods/types'

/** A yearly plan's price, as the popups write it. Without a price there are no amounts. */
export function yearPrices({currency: symbol, salePrice}: Pick<Goods, 'currency' | 'salePrice'>) {
  const currency = symbol || '$'
  const price = Number(salePrice)
  if (!(price > 0 && Number.isFinite(price))) return {currency, month: '', year: ''}
  return {
    currency,
    month: String(pricePerMonth(price, 12)),
    year: `${currency}${toCents(price)}`,
  }
}

/** "US$59.99/yr" */
export const perYear = (year: string): string => year && `${year}/${t('good.model.year')}`
