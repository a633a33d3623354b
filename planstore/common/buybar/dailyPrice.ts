import {currencyShow} from '../../core/goods/currencyShow'

interface Cheapest {
  dailySalePrice?: number | string | undefined
  curName?: unknown
  symbol?: unknown
  curSymbol?: unknown
}
interface Language {
  t(key: string, params?: object): string
  isRtl: boolean
}

/** What an offer costs by the day: "US$0.33/day". Where one reads from the right, the amount comes first. */
export function dailyPrice({dailySalePrice, curName, symbol, curSymbol}: Cheapest, {t, isRtl}: Language): string {
  const currency = currencyShow(curName, symbol ?? curSymbol)
  // The two marks keep the currency's sign from moving to the other side of the amount.
  const price = isRtl ? `\u2066${dailySalePrice}${currency}\u2069` : `${currency}${dailySalePrice}`
  return `${price}/${t('time.day', {remain: ''}).trim()}`
}
