import {t} from '@app/runtime/i18n/t'
import {money} from '@app/services/base/money'
import {currencyShow} from '../../core/goods/currencyShow'

export interface DailyPricedOffer {
  dailySalePrice?: number | string | undefined
  curName?: unknown
  symbol?: unknown
  curSymbol?: unknown
}

/** Formats the daily price of an offer, such as "US$0.33/day". */
export function dailyPrice({dailySalePrice, curName, symbol, curSymbol}: DailyPricedOffer): string {
  const currency = currencyShow(curName, symbol ?? curSymbol)
  // The text is for a number of days, so leave out the number.
  const dayUnit = t('time.day', {remain: ''}).trim()
  return money(currency, dailySalePrice, dayUnit)
}
