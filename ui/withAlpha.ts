import {parseColor} from './parseColor'
import {toHex} from './toHex'

/** Returns the color with another opacity. `alphaHex` is two hex digits, as at the end of `#rrggbbaa`. */
export function withAlpha(color: string, alphaHex: string): string {
  const channels = parseColor(color)
  return channels ? `#${channels.slice(0, 3).map(toHex).join('')}${alphaHex}` : color
}
