import {useEffect, useEffectEvent, useRef, useState} from 'react'
import type {PlayerState} from '../common/createPlayerReducer'
import {createWatchTimeTracker} from './createWatchTimeTracker'
import type {FeedAction, FeedState} from './feedReducer'

interface CurrentVideoPlaybackOptions {
  feed: FeedState
  send(event: FeedAction): void
  isListMounted: boolean
}

/** Keeps the playback state of the current video while the list is unmounted, and reports which videos were watched. */
export function useCurrentVideoPlayback({feed, send, isListMounted}: CurrentVideoPlaybackOptions) {
  const [watchTimes] = useState(createWatchTimeTracker)
  const latestPlayback = useRef({time: 0, isPaused: false})
  const keepCurrentVideo = () => send({type: 'listUnmounted', ...latestPlayback.current})

  const handleUnmount = useEffectEvent(() => {
    keepCurrentVideo()
    watchTimes.send()
  })
  useEffect(() => {
    if (isListMounted) return () => handleUnmount()
  }, [isListMounted])

  return {
    /** To be called before the list is remounted, so that the current video resumes at the same position. */
    keepCurrentVideo,
    /** To be called when the playback state of the current video changes. */
    updateCurrentVideo(player: PlayerState) {
      // A video that has failed is tried again, so it doesn't count as paused.
      latestPlayback.current = {time: player.position, isPaused: !player.playing && !player.failed}
      watchTimes.update(feed.current, feed.items[feed.current]?.productId, player)
    },
  }
}
