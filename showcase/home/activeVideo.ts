/** A measured card: its top and height within the product list. */
export interface Card {
  /** Its own name: a product may be listed twice. */
  name: string
  top: number
  height: number
}

export interface Band {
  from: number
  to: number
}

/** What the viewport shows, less the sticky row of tabs and `gap` below it. */
export const visibleBand = (offset: number, viewport: number, tabRow?: number, gap = 50): Band => ({
  from: offset + (tabRow === undefined ? 0 : tabRow + gap),
  to: offset + viewport,
})

/** The first card in list order with at least half of its height in the band. A later one may show more of itself. */
export const activeVideo = (cards: readonly Card[], listTop: number, {from, to}: Band): string | undefined =>
  cards.find(({top, height}) => {
    const start = listTop + top
    return height > 0 && Math.min(start + height, to) - Math.max(start, from) >= height / 2
  })?.name
