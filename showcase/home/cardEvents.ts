import type {PlayerState} from '../common/createPlayerReducer'
import {sendScreenView} from '../core/sendScreenView'
import type {Id} from '../core/types'

/** Sends an analytics event about how long a card's video was watched while the card was active. */
export function sendWatchedEvent(productId: Id, {duration, reached, watched}: PlayerState): void {
  const isUnwatched = reached <= 0 && watched <= 0
  if (duration <= 0 || isUnwatched) return
  sendScreenView({
    screen_name: 'HomeScreen',
    productId,
    totalDuration: duration,
    progressDuration: reached,
    totalPlayedDuration: watched,
  })
}

/** Sends an analytics event when a card's video was watched to its end. */
export function sendFinishedEvent(productId: Id, {duration, playing}: PlayerState): void {
  if (!playing || duration <= 0) return
  sendScreenView({
    screen_name: 'HomeScreen',
    productId,
    totalDuration: duration,
    progressDuration: duration,
    totalPlayedDuration: duration,
    is_complete_play: true,
  })
}
