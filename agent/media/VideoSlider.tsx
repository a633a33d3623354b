import {SeekBar} from '@app/ui/SeekBar'
import {StyleSheet, View} from 'react-native'

export interface VideoSliderProps {
  /** Playback position from 0 to 1. */
  progress: number
  /** `onSeek` is called while the slider is dragged, `onSeekRelease` when it is released. */
  onSeek(progress: number): void
  onSeekRelease(progress: number): void
  defaultTrackColor: string
}

const TRACK_HEIGHT = 4
const THUMB_WIDTH = 12
const THUMB_HEIGHT = 40

/** Slider that shows and changes the playback position, in steps of one hundredth. */
export function VideoSlider({progress, onSeek, onSeekRelease, defaultTrackColor}: VideoSliderProps) {
  const position = `${progress * 100}%` as const
  return (
    <SeekBar
      fraction={progress}
      thumbWidth={THUMB_WIDTH}
      onSlide={fraction => onSeek(roundToHundredths(fraction))}
      onRelease={fraction => onSeekRelease(roundToHundredths(fraction))}
      style={styles.lane}
    >
      <View style={styles.track}>
        <View style={[styles.done, {width: position, backgroundColor: defaultTrackColor}]} />
      </View>
      {/* The margin keeps the thumb inside the track. */}
      <View style={[styles.thumb, {start: position, marginStart: -progress * THUMB_WIDTH}]} />
    </SeekBar>
  )
}

const roundToHundredths = (fraction: number) => Math.round(fraction * 100) / 100

const styles = StyleSheet.create({
  lane: {flex: 1, height: THUMB_HEIGHT, justifyContent: 'center'},
  track: {height: TRACK_HEIGHT, borderRadius: 2, backgroundColor: '#ffffff4d'},
  done: {height: TRACK_HEIGHT, borderRadius: 2},
  thumb: {
    position: 'absolute',
    top: (TRACK_HEIGHT - THUMB_HEIGHT) / 2,
    width: THUMB_WIDTH,
    height: THUMB_HEIGHT,
    borderRadius: THUMB_WIDTH / 2,
    backgroundColor: 'white',
  },
})
