import {sameId} from '@app/runtime/sameId'
import type {Id, VideoProgress} from '../core/types'
import {activeVideo, type Card, visibleBand} from './activeVideo'
import {isNear} from './isNear'

/** What a card's film does: it may play, it is held ready, or it is taken down. */
export type Role = 'active' | 'near' | 'far'

export type HandedFilm = VideoProgress & {productId: Id}

/** Takes over how a film stands on another screen. */
export type TakeFilm = (film: HandedFilm) => void

interface StageOptions {
  /** A film plays for the first time. */
  onShown(productId: Id): void
  /** Height left free under the sticky row of tabs. */
  gap: number
}

/**
 * Knows where the cards with a film are, and which of them plays. It is told at each scroll and draws nothing: a card
 * hears of it only when its own role has changed.
 */
export function createStage({onShown, gap}: StageOptions) {
  const cards = new Map<Id, Card>()
  const takers = new Map<Id, TakeFilm>()
  const listeners = new Set<() => void>()
  const shown = new Set<Id>()
  const place = {offset: 0, viewport: 0, listTop: 0, tabRow: undefined as number | undefined}
  let active: Id | undefined
  let isOpen = false
  let handed: HandedFilm | undefined

  const tell = () => {
    for (const listener of listeners) listener()
  }
  function play(id: Id | undefined) {
    if (id !== undefined && !shown.has(id)) {
      shown.add(id)
      onShown(id)
    }
    active = id
    tell()
  }
  /** Chooses the film that plays by what is in view. */
  function review() {
    const {offset, viewport, listTop, tabRow} = place
    const inOrder = [...cards.values()].sort((one, other) => one.top - other.top)
    if (isOpen) play(activeVideo(inOrder, listTop, visibleBand(offset, viewport, tabRow, gap)))
    else tell()
  }
  let isDue = false
  function reviewSoon() {
    if (isDue) return
    isDue = true
    requestAnimationFrame(() => {
      isDue = false
      review()
    })
  }

  return {
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
    roleOf(id: Id): Role {
      if (id === active) return 'active'
      const card = cards.get(id)
      return card && isNear(card, place.listTop, place.offset, place.viewport) ? 'near' : 'far'
    },
    scrolled(offset: number, viewport: number) {
      Object.assign(place, {offset, viewport})
      review()
    },
    /** Something on the page has another size or place. */
    measured(change: Partial<typeof place>) {
      Object.assign(place, change)
      reviewSoon()
    },
    measuredCard(card: Card) {
      cards.set(card.id, card)
      reviewSoon()
    },
    /** A card with a film is there; gives what takes it away again. */
    enter(id: Id, take: TakeFilm) {
      takers.set(id, take)
      if (handed && sameId(handed.productId, id)) {
        take(handed)
        handed = undefined
      }
      return () => {
        // The next card of the same product may have come already.
        if (takers.get(id) !== take) return
        takers.delete(id)
        cards.delete(id)
      }
    },
    /** The user plays a film. */
    play,
    /** No film plays until the page is scrolled, or opened again. */
    clear: () => play(undefined),
    /** Nobody sees the page. */
    close() {
      isOpen = false
      play(undefined)
    },
    open() {
      isOpen = true
      review()
    },
    /** Another screen gives back how its film stands. It waits for the product's card. */
    hand(film: HandedFilm | undefined) {
      const taker = [...takers].find(([id]) => sameId(id, film?.productId))?.[1]
      if (film && taker) taker(film)
      handed = taker ? undefined : film
    },
  }
}

export type Stage = ReturnType<typeof createStage>
