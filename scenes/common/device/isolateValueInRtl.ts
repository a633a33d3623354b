import {isRightToLeft} from '@app/runtime/i18n/isRightToLeft'

const START_ISOLATE = '\u2068'
const END_ISOLATE = '\u2069'

/**
 * Isolates the value in a line such as "Temperature: 26°C". After Arabic letters, the unit would otherwise move to the
 * other side of the number.
 */
export function isolateValueInRtl(line: string): string {
  if (!isRightToLeft()) return line
  return line.replace(/(\D: *)(.+)/, `$1${START_ISOLATE}$2${END_ISOLATE}`)
}
