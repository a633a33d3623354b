import {money} from '@app/services/base/money'

/** Writes what `afterTax` gives: a dash in the amount's place stays one. */
export const moneyAfterTax = (currency: string, amount: unknown, unit?: string): string =>
  amount === '-' ? `${currency}-` : money(currency, amount, unit)
