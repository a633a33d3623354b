const UNIT = '[%℃°]'
const numbers = new RegExp(`(?:[$€£¥￥]\\s*)?[+-]?\\d+(?:[.,]\\d+)?(?:\\s*${UNIT})?%?|${UNIT}`, 'g')

/** Keeps numbers, prices and their units in their own order inside a text that runs from right to left. */
export const isolateNumbers = (text: string, isRTL: boolean): string =>
  isRTL ? text.replace(numbers, '\u202A$&\u202C') : text
