import {parseColor} from './parseColor'

/** Converts a color of 3 or 6 hex digits to `rgba()` with another opacity. Returns any other string in lowercase. */
export function colorRgba(color: string, alpha: number | string): string {
  const text = color.toLowerCase()
  const isHexColor = /^#([\da-f]{3}){1,2}$/.test(text)
  const channels = isHexColor ? parseColor(text) : undefined
  if (!channels) return text
  const [red, green, blue] = channels
  return `rgba(${red},${green},${blue},${alpha})`
}
