import {hex} from './hex'
import {readColor} from './readColor'

/** The colour at another opacity, given as the two hexadecimal digits that end an eight-digit colour. */
export function withAlpha(color: string, alpha: string): string {
  const channels = readColor(color)
  return channels ? `#${channels.slice(0, 3).map(hex).join('')}${alpha}` : color
}
