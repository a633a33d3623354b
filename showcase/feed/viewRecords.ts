import type {Player} from '../common/playerReducer'
import {sendScreenView} from '../core/sendScreenView'
import type {Id} from '../core/types'

/** How long a video was watched since it became the current one. Times are in seconds. */
interface VideoViewRecord {
  productId: Id | undefined
  totalDuration: number
  progressDuration: number
  totalPlayedDuration: number
}

export type Watched = Pick<Player, 'duration' | 'reached' | 'watched'>

/** Collects how long the videos of a feed were watched. */
export function createViews() {
  const records: VideoViewRecord[] = []
  let row: number | undefined

  return {
    /** Updates the record of the current row's video. */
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
    /** Sends an analytics event for each video that was watched. Records are kept, and sent again by the next call. */
    send() {
      for (const record of records)
        if (record.progressDuration > 0 || record.totalPlayedDuration > 0)
          sendScreenView({screen_name: 'VideoScreen', ...record})
      // From here on, even the same video counts as a new view.
      row = undefined
    },
  }
}
