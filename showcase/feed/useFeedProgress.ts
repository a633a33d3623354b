import {useEffect, useEffectEvent, useRef} from 'react'
import type {PlayerState} from '../common/createPlayerReducer'
import {useIsScreenVisible} from '../common/useIsScreenVisible'
import {likesStore} from '../core/likesStore'
import {buildFeedProgress} from '../core/playbackHandover'
import {type FeedStart, progressStore} from '../core/progressStore'
import type {FeedState} from './feedReducer'

/** Saves the playback state of the feed's first video for the screen below. */
export function useFeedProgress(
  {items, current, hasLeftFirstVideo}: FeedState,
  start: FeedStart | undefined,
  isMuted: boolean,
) {
  const isSeen = useIsScreenVisible()
  const time = useRef<number>(undefined)

  async function saveProgress() {
    const [first] = items
    if (!first || !start?.shouldSyncOnBack || !start.video.videoUrl) return
    const firstWithLikes = {...first, ...likesStore.read(first.productId)}
    const currentTime = time.current ?? start.currentTime
    await progressStore.save(buildFeedProgress(firstWithLikes, {hasLeftFirstVideo, currentTime, isMuted}))
  }
  const keepNow = useEffectEvent(() => void saveProgress())
  useEffect(() => {
    if (isSeen) return () => keepNow()
  }, [isSeen])

  return {
    /** Saves the playback state. Await this before leaving the feed. */
    saveProgress,
    /** To be called when the playback state of the current video changes. */
    updateProgress({reached, sliding}: PlayerState) {
      if (sliding || current > 0 || hasLeftFirstVideo) return
      const isNewSecond = Math.floor(reached) !== Math.floor(time.current ?? -1)
      time.current = reached
      if (isNewSecond) void saveProgress()
    },
  }
}
