import {isAndroid} from '@app/runtime/phone/isAndroid'

export const LOWEST = 38
const HIGHEST = 110

/** How high the text box is for a text of some height. */
export function inputHeight(textHeight = LOWEST): number {
  if (textHeight < LOWEST) return LOWEST
  // iOS measures the lines without the space around them.
  return Math.min(HIGHEST, isAndroid() ? textHeight : textHeight + 10)
}
