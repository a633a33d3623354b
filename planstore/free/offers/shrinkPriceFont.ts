const MIN_FONT_SIZE = 2
/** Smallest change in font size that is worth a new layout. */
const MIN_STEP = 0.01

/**
 * Returns the next smaller font size for a price that is too wide, or undefined if it can't shrink further. For a price
 * below a larger one, `reference` is the font size of the larger one.
 */
export function shrinkPriceFont(size: number, limit: number, measured: number, reference = size): number | undefined {
  if (!(measured > 0 && limit > 0 && Number.isFinite(measured) && Number.isFinite(limit))) return undefined
  const excess = size - (limit / measured) * reference
  const next = Math.max(MIN_FONT_SIZE, size - Math.max(excess / 2, 0.5))
  return next < size - MIN_STEP ? next : undefined
}
