import {isRightToLeft} from '@app/runtime/i18n/isRightToLeft'

/** For a name and its reading, "Temperature: 26°C": after Arabic letters the unit would go to the other side of its number. */
export const keepUnit = (line: string): string =>
  isRightToLeft() ? line.replace(/(\D: *)(.+)/, '$1\u2068$2\u2069') : line
