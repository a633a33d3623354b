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

const THUMB_WIDTH = 12
const roundToHundredths = (part: number) => Math.round(part * 100) / 100

/** Slider that shows and changes the playback position, in steps of one hundredth. */
export function VideoSlider({progress, onSeek, onSeekRelease, defaultTrackColor}: VideoSliderProps) {
  const place = `${progress * 100}%` as const
  return (
    <SeekBar
      fraction={progress}
      thumbWidth={THUMB_WIDTH}
      onSlide={part => onSeek(roundToHundredths(part))}
      onRelease={part => onSeekRelease(roundToHundredths(part))}
      style={styles.lane}
    >
      <View style={styles.track}>
        <View style={[styles.done, {width: place, backgroundColor: defaultTrackColor}]} />
      </View>
      <View style={[styles.thumb, {start: place, marginStart: -progress * THUMB_WIDTH}]} />
    </SeekBar>
  )
}

const styles = StyleSheet.create({
  lane: {flex: 1, height: 40, justifyContent: 'center'},
  track: {height: 4, borderRadius: 2, backgroundColor: '#ffffff4d'},
  done: {height: 4, borderRadius: 2},
  thumb: {
    position: 'absolute',
    top: -18,
    width: THUMB_WIDTH,
    height: 40,
    borderRadius: THUMB_WIDTH / 2,
    backgroundColor: 'white',
  },
})
