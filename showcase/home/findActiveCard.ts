/** Position and height of a card within the product list. */
export interface Card {
  /** Unique, unlike the product's ID, because a product may be listed twice. */
  name: string
  top: number
  height: number
}

export interface VisibleRange {
  from: number
  to: number
}

/** Returns the part of the content that is visible below the sticky tab row and a `gap`. */
export const getVisibleRange = (offset: number, viewport: number, tabRowHeight?: number, gap = 50): VisibleRange => ({
  from: offset + (tabRowHeight === undefined ? 0 : tabRowHeight + gap),
  to: offset + viewport,
})

/**
 * Returns the name of the first card with at least half of its height in the visible range, even if a later one shows
 * more.
 */
export function findActiveCard(cards: readonly Card[], listTop: number, range: VisibleRange): string | undefined {
  const activeCard = cards.find(({top, height}) => {
    const cardTop = listTop + top
    const visibleHeight = Math.min(cardTop + height, range.to) - Math.max(cardTop, range.from)
    return height > 0 && visibleHeight >= height / 2
  })
  return activeCard?.name
}
