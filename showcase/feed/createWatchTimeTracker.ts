import type {PlayerState} from '../common/createPlayerReducer'
import {sendScreenView} from '../core/sendScreenView'
import type {Id} from '../core/types'

/** How long a video was watched since it became the current one. Times are in seconds. */
interface VideoViewRecord {
  productId: Id | undefined
  totalDuration: number
  progressDuration: number
  totalPlayedDuration: number
}

export type WatchProgress = Pick<PlayerState, 'duration' | 'reached' | 'watched'>

/** Collects how long the videos of a feed were watched. */
export function createWatchTimeTracker() {
  const records: VideoViewRecord[] = []
  /** Row that the last record belongs to. Undefined once the records have been sent. */
  let lastRow: number | undefined

  return {
    /** Updates the record of the current row's video, or adds one for a new row. */
    update(row: number, productId: Id | undefined, {duration, reached, watched}: WatchProgress) {
      if (row === lastRow) records.pop()
      lastRow = row
      records.push({
        productId,
        totalDuration: duration,
        progressDuration: reached,
        totalPlayedDuration: watched,
      })
    },
    /**
     * Sends an analytics event for each video watched since the feed was opened. Analytics expect the whole list each
     * time, so videos that were already reported are sent again.
     */
    send() {
      const watchedRecords = records.filter(record => record.progressDuration > 0 || record.totalPlayedDuration > 0)
      for (const record of watchedRecords) sendScreenView({screen_name: 'VideoScreen', ...record})
      // From here on, even the same video counts as a new view.
      lastRow = undefined
    },
  }
}
