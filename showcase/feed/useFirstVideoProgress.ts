import {useEffect, useEffectEvent, useRef} from 'react'
import type {PlayerState} from '../common/createPlayerReducer'
import {useIsScreenVisible} from '../common/useIsScreenVisible'
import {likesStore} from '../core/likesStore'
import {buildFeedProgress} from '../core/playbackHandover'
import {progressStore} from '../core/progressStore'
import type {FeedState} from './feedReducer'

/** Saves the playback state of the feed's first video for the screen below. */
export function useFirstVideoProgress({start, items, hasLeftFirstVideo}: FeedState, isMuted: boolean) {
  const isScreenVisible = useIsScreenVisible()
  /** Position of the first video in seconds. Undefined until it has played. */
  const position = useRef<number>(undefined)

  async function saveProgress() {
    const [firstVideo] = items
    if (!firstVideo || !start?.shouldSyncOnBack || !start.video.videoUrl) return
    const likes = likesStore.read(firstVideo.productId)
    const currentTime = position.current ?? start.currentTime
    const record = buildFeedProgress({...firstVideo, ...likes}, {hasLeftFirstVideo, currentTime, isMuted})
    await progressStore.save(record)
  }
  const saveOnLeave = useEffectEvent(() => void saveProgress())
  useEffect(() => {
    if (isScreenVisible) return () => saveOnLeave()
  }, [isScreenVisible])

  return {
    /** Saves the playback state of the first video. Await this before leaving the feed. */
    saveProgress,
    /** To be called when the playback state of the current video changes. */
    updateFirstVideo({reached, sliding}: PlayerState) {
      // After a visit to another video, the screen below rewinds the first one, so its position doesn't matter.
      if (hasLeftFirstVideo || sliding) return
      const isNewSecond = position.current === undefined || Math.floor(reached) !== Math.floor(position.current)
      position.current = reached
      if (isNewSecond) void saveProgress()
    },
  }
}
