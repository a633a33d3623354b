/** A measured card: its top and height within the product list. */
export interface Card {
  /** Unique name of the card, because a product may be listed twice. */
  name: string
  top: number
  height: number
}

export interface Band {
  from: number
  to: number
}

/** Returns the part of the content that is visible below the sticky tab row and a `gap`. */
export const visibleBand = (offset: number, viewport: number, tabRow?: number, gap = 50): Band => ({
  from: offset + (tabRow === undefined ? 0 : tabRow + gap),
  to: offset + viewport,
})

/** Returns the name of the first card with at least half of its height in the band, even if a later one shows more. */
export const activeVideo = (cards: readonly Card[], listTop: number, {from, to}: Band): string | undefined =>
  cards.find(({top, height}) => {
    const start = listTop + top
    return height > 0 && Math.min(start + height, to) - Math.max(start, from) >= height / 2
  })?.name
