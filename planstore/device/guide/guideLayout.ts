/** Rectangle in window coordinates, or relative to the area that the guide covers. */
export interface GuideRect {
  x: number
  y: number
  width: number
  height: number
}

/** Height reserved for the Skip button below the header. */
export const SKIP_BUTTON_HEIGHT = 44
/** Height reserved for the Skip button, an explanation and its arrow. */
const EXPLANATION_HEIGHT = SKIP_BUTTON_HEIGHT + 176

/**
 * Returns the scroll offset at which a card and its explanation are visible. `y` is the top of the card within the
 * content.
 */
export const getGuideScrollOffset = (
  y: number,
  headerHeight: number,
  isExplanationBelow: boolean,
  maxOffset: number,
): number =>
  Math.max(0, Math.min(maxOffset, y - headerHeight - (isExplanationBelow ? SKIP_BUTTON_HEIGHT : EXPLANATION_HEIGHT)))

/** Returns the four areas around a card: top, left, right and bottom. */
export function getSurroundingRects(
  {x, y, width, height}: GuideRect,
  page: Pick<GuideRect, 'width' | 'height'>,
): GuideRect[] {
  const [right, bottom] = [x + width, y + height]
  return [
    {x: 0, y: 0, width: page.width, height: y},
    {x: 0, y, width: x, height},
    {x: right, y, width: page.width - right, height},
    {x: 0, y: bottom, width: page.width, height: page.height - bottom},
  ]
}
