/** Position and height of a card within the product list. */
export interface Card {
  /** Unique, unlike the product's ID, because a product may be listed twice. */
  name: string
  top: number
  height: number
}

/** What is where on the home screen. */
export interface HomeLayout {
  /** Scroll offset. */
  offset: number
  /** Height of the visible part of the content. */
  viewport: number
  /** Position of the product list in the content, below the banners. */
  listTop: number
  /** Height of the sticky tab row. Undefined if there is none, or until it has been measured. */
  tabRow: number | undefined
}

export interface VisibleRange {
  from: number
  to: number
}

/** Returns the part of the content that is visible below the sticky tab row and a `gap`. */
export const getVisibleRange = ({offset, viewport, tabRow}: HomeLayout, gap: number): VisibleRange => ({
  from: offset + (tabRow === undefined ? 0 : tabRow + gap),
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
