import {parseString} from '@app/runtime/parse/fields'

/**
 * Returns the currency symbol to show in front of an amount. For dollars it includes the country, such as "US$", as
 * many countries have them.
 */
export const currencyShow = (name: unknown, symbol: unknown): string =>
  symbol === '$' && parseString(name) ? `${name}$` : parseString(symbol)
