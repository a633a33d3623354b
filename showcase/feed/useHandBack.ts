import {useEffect, useEffectEvent, useRef} from 'react'
import type {Player} from '../common/playerReducer'
import {useSeen} from '../common/useSeen'
import {progressOfFeed} from '../core/handover'
import {likes} from '../core/likes'
import {type FeedStart, progressStore} from '../core/progressStore'
import type {Feed} from './feedReducer'

/** Saves the playback state of the feed's first video for the screen below. */
export function useHandBack({items, current, leftFirst}: Feed, start: FeedStart | undefined, isMuted: boolean) {
  const isSeen = useSeen()
  const time = useRef<number>(undefined)

  async function keep() {
    const [first] = items
    if (!first || !start?.shouldSyncOnBack || !start.film.videoUrl) return
    const now = {...first, ...likes.read(first.productId)}
    const record = progressOfFeed(now, leftFirst, time.current ?? start.currentTime, isMuted)
    await progressStore.save(record)
  }
  const keepNow = useEffectEvent(() => void keep())
  useEffect(() => {
    if (isSeen) return () => keepNow()
  }, [isSeen])

  return {
    /** Must be awaited before the user leaves the feed. */
    keep,
    /** To be called when the playback state of the current video changes. */
    note({reached, sliding}: Player) {
      if (sliding || current > 0 || leftFirst) return
      const isNewSecond = Math.floor(reached) !== Math.floor(time.current ?? -1)
      time.current = reached
      if (isNewSecond) void keep()
    },
  }
}
