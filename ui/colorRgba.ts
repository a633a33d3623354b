import {parseColor} from './parseColor'

/** Converts a color of 3 or 6 hex digits to `rgba()` with another opacity. Returns any other string in lowercase. */
export function colorRgba(color: string, alpha: number | string): string {
  const text = color.toLowerCase()
  const channels = /^#([\da-f]{3}){1,2}$/.test(text) && parseColor(text)
  return channels ? `rgba(${[...channels.slice(0, 3), alpha].join(',')})` : text
}
