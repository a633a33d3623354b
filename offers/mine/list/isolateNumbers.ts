const CURRENCY = '[$€£¥￥]'
const AMOUNT = '[+-]?\\d+(?:[.,]\\d+)?'
const UNIT = '[%℃°]'
/** Matches numbers with their currency or unit, such as "$3.99", "-5 ℃" or "30%", and units on their own. */
const numbers = new RegExp(`(?:${CURRENCY}\\s*)?${AMOUNT}(?:\\s*${UNIT})?%?|${UNIT}`, 'g')

// Invisible characters around a left-to-right run.
export const LTR_START = '\u202A'
export const LTR_END = '\u202C'

/** Embeds numbers, prices and their units as left-to-right runs, so that RTL text doesn't reorder them. */
export function isolateNumbers(text: string, isRTL: boolean): string {
  if (!isRTL) return text
  return text.replace(numbers, number => LTR_START + number + LTR_END)
}
