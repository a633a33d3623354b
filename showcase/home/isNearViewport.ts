import type {Card, HomeLayout} from './findActiveCard'

/** Whether a card is within one screen height of the visible part. All others load neither video nor image. */
export function isNearViewport({top, height}: Card, {offset, viewport, listTop}: HomeLayout): boolean {
  const cardTop = listTop + top
  const cardBottom = cardTop + height
  return cardBottom > offset - viewport && cardTop < offset + 2 * viewport
}
