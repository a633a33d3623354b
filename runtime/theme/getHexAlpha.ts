/** Returns the alpha digits of a #RRGGBBAA color, or an empty string for other formats. */
export const getHexAlpha = (color: string): string =>
  color.startsWith('#') && color.length === 9 ? color.slice(7) : ''
