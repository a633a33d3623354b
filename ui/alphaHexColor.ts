import {toHex} from './toHex'

/** Converts a 6-digit color and an opacity in percent to Android's 8-digit format, which begins with the opacity. */
export function alphaHexColor(color: string, opacity: number): string {
  const digits = color.replace(/^#/, '').toUpperCase()
  if (!/^[\dA-F]{6}$/.test(digits)) throw new Error('Enter a valid 6-digit hexadecimal color value')
  const isPercentage = opacity >= 0 && opacity <= 100
  if (!isPercentage) throw new Error('Alpha must be between 0 and 100')
  return toHex(Math.round((opacity / 100) * 255)) + digits
}
