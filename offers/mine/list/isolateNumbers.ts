const UNIT = '[%℃°]'
const numbers = new RegExp(`(?:[$€£¥￥]\\s*)?[+-]?\\d+(?:[.,]\\d+)?(?:\\s*${UNIT})?%?|${UNIT}`, 'g')

/** Embeds numbers, prices and their units as left-to-right runs, so that RTL text doesn't reorder them. */
export const isolateNumbers = (text: string, isRTL: boolean): string =>
  isRTL ? text.replace(numbers, '\u202A$&\u202C') : text
