import {hex} from './hex'
import {readColor} from './readColor'

/** Returns the color with another opacity. `alpha` is two hex digits, as at the end of `#rrggbbaa`. */
export function withAlpha(color: string, alpha: string): string {
  const channels = readColor(color)
  return channels ? `#${channels.slice(0, 3).map(hex).join('')}${alpha}` : color
}
