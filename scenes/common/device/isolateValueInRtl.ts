import {isRightToLeft} from '@app/runtime/i18n/isRightToLeft'

/**
 * Isolates the value in a line such as "Temperature: 26°C". After Arabic letters, the unit would otherwise move to the
 * other side of the number.
 */
export const isolateValueInRtl = (line: string): string =>
  isRightToLeft() ? line.replace(/(\D: *)(.+)/, '$1\u2068$2\u2069') : line
