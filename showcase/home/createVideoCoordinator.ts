import {isSameId} from '@app/runtime/parse/isSameId'
import type {PlayerState} from '../common/createPlayerReducer'
import type {CardInstructions} from '../core/playbackHandover'
import type {Id} from '../core/types'
import {type Card, findActiveCard, getVisibleRange} from './findActiveCard'
import {isNearViewport} from './isNearViewport'

/**
 * What a card may load:
 * - `active`: its video, which may play
 * - `next`: its video, because it comes right before or after the active one
 * - `near`: its image and, on iOS, its video
 * - `far`: neither video nor image
 * - `new`: its image, until the card has been measured
 */
export type CardRole = 'active' | 'next' | 'near' | 'far' | 'new'

/** Video that a card registers with the coordinator. */
export interface CoordinatedVideo {
  productId: Id
  /** Takes over the playback state from another screen. */
  takeOver(instructions: CardInstructions): void
}

interface VideoCoordinatorOptions {
  /** Called when a product's video becomes the active one for the first time. */
  onShown(productId: Id): void
  /** Height below the sticky tab row that doesn't count as visible. */
  gap: number
}

/**
 * Creates a coordinator, which tracks the positions of the cards and decides whose video plays. During scrolling, a
 * card only re-renders when its role changes.
 */
export function createVideoCoordinator({onShown, gap}: VideoCoordinatorOptions) {
  const cards = new Map<string, Card>()
  const videos = new Map<string, CoordinatedVideo>()
  const failed = new Set<string>()
  const listeners = new Set<() => void>()
  const shown = new Set<Id>()
  /** Cards with a playable video, from top to bottom. */
  let inOrder: Card[] = []
  const place = {offset: 0, viewport: 0, listTop: 0, tabRow: undefined as number | undefined}
  /** Name of the active card. Empty while all videos are stopped, and undefined while none is in view. */
  let active: string | undefined
  /** Name of the card that was active last. */
  let latest: string | undefined
  let isOpen = false
  /** Playback state for a card that isn't mounted yet. */
  let pending: CardInstructions | undefined

  const tell = () => {
    for (const listener of listeners) listener()
  }
  function play(name: string | undefined) {
    const productId = name === undefined ? undefined : videos.get(name)?.productId
    if (productId !== undefined && !shown.has(productId)) {
      shown.add(productId)
      onShown(productId)
    }
    active = name
    latest = name || latest
    tell()
  }
  /** Chooses the active card among those in view. */
  function review() {
    const {offset, viewport, listTop, tabRow} = place
    const playable = [...cards.values()].filter(({name}) => videos.has(name) && !failed.has(name))
    inOrder = playable.sort((one, other) => one.top - other.top)
    if (isOpen) play(findActiveCard(inOrder, listTop, getVisibleRange(offset, viewport, tabRow, gap)))
    else tell()
  }
  const getCardIndex = (name: string | undefined) => inOrder.findIndex(card => card.name === name)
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
    getRole(name: string): CardRole {
      if (name === active) return 'active'
      const card = cards.get(name)
      if (!card) return 'new'
      if (!isNearViewport(card, place.listTop, place.offset, place.viewport)) return 'far'
      // Before any video has played, `latest` has the index -1, so the first card is next.
      return Math.abs(getCardIndex(name) - getCardIndex(latest)) < 2 ? 'next' : 'near'
    },
    scrolled(offset: number, viewport: number) {
      Object.assign(place, {offset, viewport})
      review()
    },
    /** To be called when the size or position of something on the screen has changed. */
    updateLayout(change: Partial<typeof place>) {
      Object.assign(place, change)
      reviewSoon()
    },
    updateCard(card: Card) {
      cards.set(card.name, card)
      reviewSoon()
    },
    left(name: string) {
      cards.delete(name)
    },
    /** Registers a card's video. Returns a function that removes it again. */
    registerVideo(name: string, video: CoordinatedVideo) {
      videos.set(name, video)
      // If a list is unchanged after a refresh, its cards aren't measured again, so the active one is chosen here, too.
      reviewSoon()
      if (pending && isSameId(pending.productId, video.productId)) {
        video.takeOver(pending)
        pending = undefined
      }
      return () => {
        videos.delete(name)
        failed.delete(name)
      }
    },
    /**
     * To be called when a card's video starts, stops or fails. A video that plays becomes the active one. After a
     * failure, another one is chosen.
     */
    updatePlayback(name: string, {playing, failed: hasFailed}: Pick<PlayerState, 'playing' | 'failed'>) {
      if (hasFailed) {
        failed.add(name)
        reviewSoon()
        return
      }
      failed.delete(name)
      if (playing) play(name)
    },
    /** Stops all videos until, for example, the user scrolls or the screen becomes visible again. */
    clear: () => play(''),
    isStopped: () => active === '',
    /** To be called when the screen is no longer visible. */
    close() {
      isOpen = false
      play('')
    },
    open() {
      isOpen = true
      review()
    },
    /**
     * Passes the playback state from another screen to the product's card. If the product is listed twice, the card
     * that played last gets it. If it has no card yet, the next one to be mounted gets it.
     */
    handOver(instructions: CardInstructions | undefined) {
      const own = [...videos].filter(([, {productId}]) => isSameId(productId, instructions?.productId))
      const [, taker] = own.find(([name]) => name === latest) ?? own[0] ?? []
      if (instructions && taker) taker.takeOver(instructions)
      pending = taker ? undefined : instructions
    },
  }
}

export type VideoCoordinator = ReturnType<typeof createVideoCoordinator>
