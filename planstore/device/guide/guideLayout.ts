/** Rectangle in window coordinates, or relative to the area that the guide covers. */
export interface GuideRect {
  x: number
  y: number
  width: number
  height: number
}

/** Height reserved for the Skip button below the header. */
export const SKIP_BUTTON_HEIGHT = 44
/** Height reserved for an explanation above its card, including the arrow. */
const EXPLANATION_HEIGHT = 176

interface ScrollFacts {
  /** Top of the card within the scrollable content. */
  cardTop: number
  headerHeight: number
  /** Whether the explanation is below the card instead of above it. */
  isExplanationBelow: boolean
  maxOffset: number
}

/** Returns the scroll offset at which a card and its explanation are visible. */
export function getGuideScrollOffset({cardTop, headerHeight, isExplanationBelow, maxOffset}: ScrollFacts): number {
  const spaceAboveCard = isExplanationBelow ? SKIP_BUTTON_HEIGHT : SKIP_BUTTON_HEIGHT + EXPLANATION_HEIGHT
  const offset = cardTop - headerHeight - spaceAboveCard
  return Math.max(0, Math.min(offset, maxOffset))
}

/** Returns the four areas of the page around a card. */
export function getSurroundingRects(card: GuideRect, page: {width: number; height: number}): GuideRect[] {
  const cardRight = card.x + card.width
  const cardBottom = card.y + card.height
  const above = {x: 0, y: 0, width: page.width, height: card.y}
  const left = {x: 0, y: card.y, width: card.x, height: card.height}
  const right = {x: cardRight, y: card.y, width: page.width - cardRight, height: card.height}
  const below = {x: 0, y: cardBottom, width: page.width, height: page.height - cardBottom}
  return [above, left, right, below]
}
