const MIN_FONT_SIZE = 2
/** Smallest change in font size that is worth a new layout. */
const MIN_STEP = 0.01

/**
 * Returns the next smaller font size for a price that is too wide, if any. For a price below a larger one,
 * `mainFontSize` is the font size of the larger one.
 */
export function shrinkPriceFont(
  fontSize: number,
  maxWidth: number,
  measuredWidth: number,
  mainFontSize = fontSize,
): number | undefined {
  if (!(measuredWidth > 0 && maxWidth > 0 && Number.isFinite(measuredWidth) && Number.isFinite(maxWidth)))
    return undefined
  const excess = fontSize - (maxWidth / measuredWidth) * mainFontSize
  const next = Math.max(MIN_FONT_SIZE, fontSize - Math.max(excess / 2, 0.5))
  return next < fontSize - MIN_STEP ? next : undefined
}
