const SMALLEST = 2
/** A smaller change is none. */
const STEP = 0.01

/**
 * The next smaller size for a price that is too wide; none when it can't shrink. A price below another one follows that
 * one's size, its reference.
 */
export function shrinkPriceFont(size: number, limit: number, measured: number, reference = size): number | undefined {
  if (!(measured > 0 && limit > 0 && Number.isFinite(measured) && Number.isFinite(limit))) return undefined
  const excess = size - (limit / measured) * reference
  const next = Math.max(SMALLEST, size - Math.max(excess / 2, 0.5))
  return next < size - STEP ? next : undefined
}
