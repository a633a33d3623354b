const MIN_FONT_SIZE = 2
const MIN_STEP = 0.5
/** Smallest change in font size that is worth a new layout. */
const MIN_CHANGE = 0.01

interface MeasuredPrice {
  fontSize: number
  maxWidth: number
  measuredWidth: number
  /** Font size of the main price, if this is the smaller one below or beside it. */
  mainFontSize?: number | undefined
}

/**
 * Returns the next smaller font size for a price that is too wide, or undefined if it can't shrink. The price is
 * measured again after each step, until it fits.
 */
export function shrinkPriceFont(price: MeasuredPrice): number | undefined {
  const {fontSize, maxWidth, measuredWidth, mainFontSize = fontSize} = price
  if (!isWidth(maxWidth) || !isWidth(measuredWidth)) return undefined
  // For a smaller price, this is usually above `fontSize`, so that it shrinks by the smallest step.
  const fittingSize = (maxWidth / measuredWidth) * mainFontSize
  const halfway = (fontSize - fittingSize) / 2
  const nextSize = Math.max(MIN_FONT_SIZE, fontSize - Math.max(halfway, MIN_STEP))
  return nextSize < fontSize - MIN_CHANGE ? nextSize : undefined
}

const isWidth = (width: number) => Number.isFinite(width) && width > 0
