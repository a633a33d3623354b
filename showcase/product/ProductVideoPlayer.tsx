import {StyleSheet} from 'react-native'
import type {VideoPlayerController} from '../common/useVideoPlayer'
import {VideoPlayer} from '../common/VideoPlayer'
import {ControlsBar} from './ControlsBar'

export interface ProductVideoPlayerProps {
  controller: VideoPlayerController
  /** URL of the video, or empty to unload it. */
  uri: string
  cover: string
  size: {width: number; height: number}
  onFullScreen(): void
}

/** The product's video with its playback controls. */
export function ProductVideoPlayer({controller, uri, cover, size, onFullScreen}: ProductVideoPlayerProps) {
  const {shown} = controller.player
  return (
    <VideoPlayer
      controller={controller}
      uri={uri}
      cover={cover}
      hasControls={shown}
      playId="m_orvelItem_centerplay_nhMvB"
      retryId="m_orvelItem_retry_error"
      style={[styles.video, size]}
    >
      {shown && <ControlsBar controller={controller} onFullScreen={onFullScreen} />}
    </VideoPlayer>
  )
}

const styles = StyleSheet.create({video: {borderRadius: 15}})
