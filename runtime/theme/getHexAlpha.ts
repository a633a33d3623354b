/** The alpha digits of a #RRGGBBAA text, else the empty text. */
export const getHexAlpha = (color: string): string =>
  color.startsWith('#') && color.length === 9 ? color.slice(7) : ''
