import type {Ref} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import NativeVideo, {type VideoRef} from 'react-native-video'

export interface VideoHandle {
  seek(seconds: number): void
}

export interface VideoProps {
  uri: string
  paused: boolean
  muted?: boolean | undefined
  repeat?: boolean | undefined
  resizeMode?: 'contain' | 'cover' | undefined
  /** On iOS: sound plays even when the phone is set to silent. */
  ignoreSilentSwitch?: 'ignore' | undefined
  onLoadStart?: (() => void) | undefined
  onLoad?: ((durationSeconds: number) => void) | undefined
  onReadyForDisplay?: (() => void) | undefined
  onProgress?: ((seconds: number) => void) | undefined
  onEnd?: (() => void) | undefined
  onError?: ((failure: unknown) => void) | undefined
  style?: StyleProp<ViewStyle>
  ref?: Ref<VideoHandle> | undefined
}

/** The platform's player without controls: its owner says when it plays. */
export function Video({
  uri,
  onLoad,
  onProgress,
  onEnd,
  onReadyForDisplay,
  onLoadStart,
  onError,
  ref,
  ...rest
}: VideoProps) {
  return (
    <NativeVideo
      {...rest}
      ref={ref as Ref<VideoRef>}
      source={{uri}}
      progressUpdateInterval={250}
      onLoadStart={() => onLoadStart?.()}
      onLoad={({duration}) => onLoad?.(duration)}
      onReadyForDisplay={() => onReadyForDisplay?.()}
      onProgress={({currentTime}) => onProgress?.(currentTime)}
      onEnd={() => onEnd?.()}
      onError={failure => onError?.(failure)}
    />
  )
}
