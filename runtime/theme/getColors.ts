import {darkPalette} from './darkPalette'
import {getHexAlpha} from './getHexAlpha'
import {type ColorTokens, lightPalette} from './lightPalette'

export type {ColorTokens}

/** Brand color, either one for both modes or one per mode. Its alpha is ignored. */
export type ThemeColor = string | {light?: string; dark?: string}

export interface ColorOptions {
  /** Whether to use the background colors of the partner edition. */
  isKV?: boolean
  themeColor?: ThemeColor
}

const partnerPalette = {
  light: {c43: '#FFFFFF', c54: '#F4F6F8', c54a: '#F4F6F8'},
  dark: {c43: '#161C23', c54: '#080A0D', c54a: '#080A0D'},
}

const brandTokens = ['c10', 'c10_05', 'c10_10', 'c10_30', 'c10_70', 'c20', 'c21', 'c22'] as const

/**
 * Returns the colors of a mode, or the shared palette itself if there are no options. Any mode other than 'light' and
 * 'dark' gets the light palette, and ignores brand colors that are set per mode.
 */
export function getColors(mode = 'light', {isKV, themeColor}: ColorOptions = {}): ColorTokens {
  const isDark = mode === 'dark'
  const palette = isDark ? darkPalette : lightPalette
  const colors = isKV ? {...palette, ...partnerPalette[isDark ? 'dark' : 'light']} : palette

  const brandColor = getBrandColor(mode, themeColor)
  if (typeof brandColor !== 'string' || !brandColor.startsWith('#')) return colors
  const brandWithoutAlpha = brandColor.slice(0, 7)
  const brandColors = brandTokens.map(token => [token, brandWithoutAlpha + getHexAlpha(colors[token])])
  return {...colors, ...Object.fromEntries(brandColors)}
}

function getBrandColor(mode: string, themeColor: ThemeColor | undefined): string | undefined {
  if (typeof themeColor !== 'object') return themeColor
  if (mode === 'light') return themeColor.light
  if (mode === 'dark') return themeColor.dark
  return undefined
}
