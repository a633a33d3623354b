import {text} from '@app/runtime/read/fields'

/** What stands in front of an amount: "US$", since many countries have a dollar; all other symbols alone. */
export const currencyShow = (name: unknown, symbol: unknown): string =>
  symbol === '$' && text(name) ? `${name}$` : text(symbol)
