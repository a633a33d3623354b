import {isRightToLeft} from '@app/runtime/i18n/isRightToLeft'
import {translation} from '@app/runtime/i18n/translation'
import {parseNumber} from '@app/runtime/parse/fields'

/**
 * Languages with a comma as thousands separator. The others use a space, not a period, because the server's own texts
 * have a period before the cents.
 */
const commaLanguages = ['ar', 'bn', 'en', 'he', 'ja', 'ko', 'th', 'zh']

/** Symbols of the currencies with three decimal places, by country. */
const threeDecimalCurrencies = {
  kuwait: ['KWD', 'KD', 'د.ك'],
  bahrain: ['BHD', 'BD', 'د.ب', '.د.ب'],
  jordan: ['JOD', 'JD', 'د.ا'],
  libya: ['LYD', 'LD', 'ل.د'],
  tunisia: ['TND', 'DT', 'د.ت'],
  oman: ['OMR', 'ر.ع'],
}

function getDecimalPlaces(currency: string): number {
  // The server may send null, and may add a period to the symbol.
  const symbol = String(currency).trim().replace(/\.$/, '')
  return Object.values(threeDecimalCurrencies).flat().includes(symbol) ? 3 : 2
}

/**
 * Formats an amount for display, such as "1,234.50", "12.50" or "12". Keeps "-", which stands for an unknown amount,
 * and returns an empty string for anything else that isn't a number.
 */
export function formatAmount(amount: unknown, currency = ''): string {
  const value = parseNumber(amount)
  if (value === undefined) return amount === '-' ? '-' : ''
  const [whole = '', cents = ''] = value.toFixed(getDecimalPlaces(currency)).split('.')
  const separator = commaLanguages.includes(translation.language?.slice(0, 2)) ? ',' : '\u00a0'
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, separator)
  return Number(cents) ? `${grouped}.${cents}` : grouped
}

/**
 * Returns the parts of a price in the order of the current language. In RTL languages, the amount comes before the
 * currency symbol. Invisible characters keep the two in this order and prevent text that begins with a price from being
 * laid out LTR.
 */
export const getPriceParts = <T>(currency: T, amount: T): (T | string)[] =>
  isRightToLeft() ? ['\u200f\u2066', amount, currency, '\u2069'] : [currency, amount]

/**
 * Formats a price, such as "US$1,234.50" or, with a unit, "US$4.99/mo". `Price` renders the same text in several font
 * sizes.
 */
export function money(currency: string, amount: unknown, unit = ''): string {
  const price = getPriceParts(currency, formatAmount(amount, currency)).join('')
  return unit ? `${price}/${unit}` : price
}
