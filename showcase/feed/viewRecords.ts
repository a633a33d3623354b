import type {Player} from '../common/playerReducer'
import {sendScreenView} from '../core/sendScreenView'
import type {Id} from '../core/types'

/** How one film was watched, from becoming the current one on. Seconds. */
interface VideoViewRecord {
  productId: Id | undefined
  totalDuration: number
  progressDuration: number
  totalPlayedDuration: number
}

export type Watched = Pick<Player, 'duration' | 'reached' | 'watched'>

/** Collects how the films of a feed were watched. */
export function createViews() {
  const records: VideoViewRecord[] = []
  let row: number | undefined

  return {
    /** The film of the current row has gone on. */
    note(index: number, productId: Id | undefined, {duration, reached, watched}: Watched) {
      if (index === row) records.pop()
      row = index
      records.push({
        productId,
        totalDuration: duration,
        progressDuration: reached,
        totalPlayedDuration: watched,
      })
    },
    /** Tells of all films that were watched. They stay listed, and are told again each time. */
    send() {
      for (const record of records)
        if (record.progressDuration > 0 || record.totalPlayedDuration > 0)
          sendScreenView({screen_name: 'VideoScreen', ...record})
      // The next film is another view, even if it is the same.
      row = undefined
    },
  }
}
