import {isRightToLeft} from '@app/runtime/i18n/isRightToLeft'
import {translation} from '@app/runtime/i18n/translation'
import {number} from '@app/runtime/read/fields'

/** Where thousands are set apart by a comma. Elsewhere a blank does it, since the cloud's own texts have a point before cents. */
const commaLanguages = ['ar', 'bn', 'en', 'he', 'ja', 'ko', 'th', 'zh']

/** Currencies with a thousand parts: the dinars of Kuwait, Bahrain, Jordan, Libya and Tunisia, and Oman's rial. */
const inThousandths = /^\s*(KWD|KD|د\.ك|BHD|BD|\.?د\.ب|JOD|JD|د\.ا|LYD|LD|ل\.د|TND|DT|د\.ت|OMR|ر\.ع)\.?\s*$/

/** An amount as every page writes it: "1,234.50", "12.50", "12"; "-" while it isn't known, nothing for what is no number. */
export function amountText(amount: unknown, currency = ''): string {
  const value = number(amount)
  if (value === undefined) return amount === '-' ? '-' : ''
  const [whole = '', cents = ''] = value.toFixed(inThousandths.test(currency) ? 3 : 2).split('.')
  const gap = commaLanguages.includes(translation.language?.slice(0, 2)) ? ',' : '\u00a0'
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, gap)
  return Number(cents) ? `${grouped}.${cents}` : grouped
}

/**
 * The pieces of a price in the order of its language. Where one reads from the right the amount comes first; two marks keep
 * the currency's sign from moving to its other side, and one before them a text that begins so from running to the right.
 */
export const orderPrice = <T>(currency: T, amount: T): (T | string)[] =>
  isRightToLeft() ? ['\u200f\u2066', amount, currency, '\u2069'] : [currency, amount]

/** "US$1,234.50", or with its unit "US$4.99/mo". `Price` draws the same in several sizes. */
export const money = (currency: string, amount: unknown, unit = ''): string =>
  orderPrice(currency, amountText(amount, currency)).join('') + (unit && `/${unit}`)
