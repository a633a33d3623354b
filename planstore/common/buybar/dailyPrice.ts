import {t} from '@app/runtime/i18n/t'
import {money} from '@app/services/base/money'
import {currencyShow} from '../../core/goods/currencyShow'

interface DailyPricedOffer {
  dailySalePrice?: number | string | undefined
  curName?: unknown
  symbol?: unknown
  curSymbol?: unknown
}

/** Formats the daily price of an offer, such as "US$0.33/day". */
export const dailyPrice = ({dailySalePrice, curName, symbol, curSymbol}: DailyPricedOffer): string =>
  money(currencyShow(curName, symbol ?? curSymbol), dailySalePrice, t('time.day', {remain: ''}).trim())
