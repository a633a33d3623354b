import {useEffect, useEffectEvent, useRef} from 'react'
import {feedPlayerConfig, type PlayerState} from '../common/createPlayerReducer'
import {useVideoPlayer, type VideoPlayerController} from '../common/useVideoPlayer'

export interface FeedVideoOptions {
  /** Whether this is the current video, which plays. Its neighbors wait at their start. */
  isCurrent: boolean
  /**
   * Whether the screen is covered or the app is in the background. The video pauses, and resumes by itself afterwards.
   */
  isSuspended: boolean
  isMuted: boolean
  /** Start position in seconds. */
  startAt: number
  /** Whether the user had paused the video before the list was last unmounted. It then stays paused. */
  wasPaused: boolean
  /** Called when the playback state of the current video changes. */
  onPlaybackChange(player: PlayerState): void
  /** Called when the current video has played to its end. */
  onEnd(): void
}

/** Controls a video of the feed: plays it while it is the current one, and rewinds it afterwards. */
export function useFeedVideo({
  isCurrent,
  isSuspended,
  isMuted,
  startAt,
  wasPaused,
  onPlaybackChange,
  onEnd,
}: FeedVideoOptions): VideoPlayerController {
  const controller = useVideoPlayer(feedPlayerConfig, {
    initialState: {
      startAt,
      position: startAt,
      reached: startAt,
      playing: isCurrent && !wasPaused,
      // On Android, a video only stops the user's music if it has sound when it starts.
      muted: isMuted,
    },
    isSuspended,
    isSilenced: !isCurrent,
    onEnd() {
      if (isCurrent) onEnd()
    },
  })
  const {player, send} = controller

  useEffect(() => send({type: 'mute', muted: isMuted}), [isMuted, send])

  const wasCurrent = useRef(false)
  useEffect(() => {
    if (isCurrent && !wasPaused) send({type: 'play'})
    if (!isCurrent && wasCurrent.current) {
      send({type: 'rewind'})
      send({type: 'resetWatched'})
    }
    wasCurrent.current = isCurrent
  }, [isCurrent, wasPaused, send])

  const reportPlayback = useEffectEvent((player: PlayerState) => {
    if (isCurrent) onPlaybackChange(player)
  })
  useEffect(() => reportPlayback(player), [player])

  return controller
}
