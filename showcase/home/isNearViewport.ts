import type {Card} from './findActiveCard'

/** Whether a card is within one screen height of the visible part. All others load neither video nor image. */
export const isNearViewport = ({top, height}: Card, listTop: number, offset: number, viewport: number): boolean =>
  listTop + top + height > offset - viewport && listTop + top < offset + 2 * viewport
