import type {PlayerState} from '../common/createPlayerReducer'
import {sendScreenView} from '../core/sendScreenView'
import type {Id} from '../core/types'

const about = (productId: Id) => ({screen_name: 'HomeScreen', productId})

/** Sends an analytics event about how long a card's video was watched while the card was active. */
export function sendWatchedEvent(productId: Id, {duration, reached, watched}: PlayerState): void {
  if (duration <= 0 || (reached <= 0 && watched <= 0)) return
  const times = {totalDuration: duration, progressDuration: reached, totalPlayedDuration: watched}
  sendScreenView({...about(productId), ...times})
}

/** Sends an analytics event when a card's video was watched to its end. */
export function sendFinishedEvent(productId: Id, {duration, playing}: PlayerState): void {
  if (!playing || duration <= 0) return
  const times = {totalDuration: duration, progressDuration: duration, totalPlayedDuration: duration}
  sendScreenView({...about(productId), ...times, is_complete_play: true})
}
