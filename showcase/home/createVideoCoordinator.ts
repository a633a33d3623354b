import {isSameId} from '@app/runtime/parse/isSameId'
import type {PlayerState} from '../common/createPlayerReducer'
import type {CardInstructions} from '../core/playbackHandover'
import type {Id} from '../core/types'
import {type Card, findActiveCard, getVisibleRange, type HomeLayout} from './findActiveCard'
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
 * Creates a coordinator, which tracks the positions of the cards and decides whose video plays: the first one that is
 * at least half in view or, until the user scrolls, the one that they have started. During scrolling, a card only
 * re-renders when its role changes.
 */
export function createVideoCoordinator({onShown, gap}: VideoCoordinatorOptions) {
  const listeners = new Set<() => void>()
  /** Positions and videos by the card's name. */
  const cards = new Map<string, Card>()
  const videos = new Map<string, CoordinatedVideo>()
  const failedCards = new Set<string>()
  const shownProducts = new Set<Id>()
  /** Cards with a video that hasn't failed, from top to bottom. */
  let playableCards: Card[] = []
  const layout: HomeLayout = {offset: 0, viewport: 0, listTop: 0, tabRow: undefined}
  /** The active card or, if there is none, the one that was active last. */
  let latestCard: string | undefined
  /** Whether the latest card is still the active one, whose video may play, or why it isn't. */
  let status: 'active' | 'noVideoInView' | 'stopped' = 'noVideoInView'
  let isScreenVisible = false
  /** Playback state for a card that isn't mounted yet. */
  let pendingInstructions: CardInstructions | undefined

  function notifyListeners() {
    for (const listener of listeners) listener()
  }

  /** Makes a card the active one, or none if no video is in view. */
  function setActiveCard(name: string | undefined) {
    if (name === undefined) {
      status = 'noVideoInView'
    } else {
      status = 'active'
      latestCard = name
      reportShown(videos.get(name)?.productId)
    }
    notifyListeners()
  }
  function reportShown(productId: Id | undefined) {
    if (productId === undefined || shownProducts.has(productId)) return
    shownProducts.add(productId)
    onShown(productId)
  }
  function stop() {
    status = 'stopped'
    notifyListeners()
  }

  /** Updates the roles of all cards. While the screen is visible, a card in view becomes the active one. */
  function updateRoles() {
    playableCards = [...cards.values()]
      .filter(({name}) => videos.has(name) && !failedCards.has(name))
      .sort((one, other) => one.top - other.top)
    if (isScreenVisible) {
      const visibleRange = getVisibleRange(layout, gap)
      setActiveCard(findActiveCard(playableCards, layout.listTop, visibleRange))
    } else {
      notifyListeners()
    }
  }
  let isUpdateScheduled = false
  function updateRolesSoon() {
    if (isUpdateScheduled) return
    isUpdateScheduled = true
    requestAnimationFrame(() => {
      isUpdateScheduled = false
      updateRoles()
    })
  }
  /** Returns a card's position among those with a playable video, or -1 if there is no such card. */
  const getPlayablePosition = (name: string | undefined) => playableCards.findIndex(card => card.name === name)

  /** Returns a product's video. If the product is listed twice, the one that played last is preferred. */
  function findVideo(productId: Id): CoordinatedVideo | undefined {
    const latestVideo = latestCard === undefined ? undefined : videos.get(latestCard)
    if (latestVideo && isSameId(latestVideo.productId, productId)) return latestVideo
    return [...videos.values()].find(video => isSameId(video.productId, productId))
  }

  return {
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
    getRole(name: string): CardRole {
      if (status === 'active' && name === latestCard) return 'active'
      const card = cards.get(name)
      if (!card) return 'new'
      if (!isNearViewport(card, layout)) return 'far'
      // Before any card has been active, the latest position is -1. This makes the first video, at 0, the next one.
      const distance = Math.abs(getPlayablePosition(name) - getPlayablePosition(latestCard))
      return distance <= 1 ? 'next' : 'near'
    },
    scrolled(offset: number, viewport: number) {
      Object.assign(layout, {offset, viewport})
      updateRoles()
    },
    /** To be called when the size or position of something on the screen has changed. */
    updateLayout(change: Partial<HomeLayout>) {
      Object.assign(layout, change)
      updateRolesSoon()
    },
    updateCard(card: Card) {
      cards.set(card.name, card)
      updateRolesSoon()
    },
    removeCard(name: string) {
      cards.delete(name)
    },
    /** Registers a card's video. Returns a function that removes it again. */
    registerVideo(name: string, video: CoordinatedVideo) {
      videos.set(name, video)
      // During a refresh, the cards show only images. An unchanged list then gets its videos back without being measured
      // again, so update the roles here, too.
      updateRolesSoon()
      if (pendingInstructions && isSameId(pendingInstructions.productId, video.productId)) {
        video.takeOver(pendingInstructions)
        pendingInstructions = undefined
      }
      return () => {
        videos.delete(name)
        failedCards.delete(name)
      }
    },
    /**
     * To be called when a card's video starts, stops or fails. A video that plays becomes the active one. After a
     * failure, another one is chosen.
     */
    updatePlayback(name: string, {playing, failed}: Pick<PlayerState, 'playing' | 'failed'>) {
      if (failed) {
        failedCards.add(name)
        updateRolesSoon()
        return
      }
      failedCards.delete(name)
      if (playing) setActiveCard(name)
    },
    /** Stops all videos until, for example, the user scrolls or the screen becomes visible again. */
    stop,
    isStopped: () => status === 'stopped',
    /** To be called when the screen is no longer visible. */
    close() {
      isScreenVisible = false
      stop()
    },
    open() {
      isScreenVisible = true
      updateRoles()
    },
    /**
     * Passes the playback state from another screen to the product's card. If the product has no card yet, the next one
     * to be mounted gets it.
     */
    handOver(instructions: CardInstructions) {
      const video = findVideo(instructions.productId)
      video?.takeOver(instructions)
      pendingInstructions = video ? undefined : instructions
    },
    /** Drops a playback state that no card has taken over yet. */
    cancelHandOver() {
      pendingInstructions = undefined
    },
  }
}

export type VideoCoordinator = ReturnType<typeof createVideoCoordinator>
