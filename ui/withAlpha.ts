import {parseColor} from './parseColor'
import {toHex} from './toHex'

/** Returns the color with another opacity. `alpha` is two hex digits, as at the end of `#rrggbbaa`. */
export function withAlpha(color: string, alpha: string): string {
  const channels = parseColor(color)
  return channels ? `#${channels.slice(0, 3).map(toHex).join('')}${alpha}` : color
}
