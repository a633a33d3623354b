import {useTheme} from '@app/kits/agent/theme'
import {useState} from 'react'
import {type GestureResponderEvent, StyleSheet, View} from 'react-native'

export interface VideoSliderProps {
  /** 0 to 1. */
  progress: number
  /** While it is dragged, and when it is let go. */
  onSeek(progress: number): void
  onSeekRelease(progress: number): void
  defaultTrackColor: string
}

const THUMB = 12

/** Shows and changes where a video stands, in steps of a hundredth. */
export function VideoSlider({progress, onSeek, onSeekRelease, defaultTrackColor}: VideoSliderProps) {
  const {isRTL} = useTheme()
  const [width, setWidth] = useState(0)
  const place = progress * (width - THUMB)

  const valueAt = ({nativeEvent}: GestureResponderEvent) => {
    const x = (nativeEvent.locationX - THUMB / 2) / Math.max(1, width - THUMB)
    const value = Math.round((isRTL ? 1 - x : x) * 100) / 100
    return Math.max(0, Math.min(1, value))
  }
  return (
    <View
      accessible
      role="slider"
      aria-label="position"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(progress * 100)}
      onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={event => onSeek(valueAt(event))}
      onResponderMove={event => onSeek(valueAt(event))}
      onResponderRelease={event => onSeekRelease(valueAt(event))}
      onResponderTerminate={event => onSeekRelease(valueAt(event))}
      style={styles.lane}
    >
      <View pointerEvents="none" style={styles.track}>
        <View style={[styles.done, {width: place, backgroundColor: defaultTrackColor}]} />
      </View>
      <View pointerEvents="none" style={[styles.thumb, {start: place}]} />
    </View>
  )
}

const styles = StyleSheet.create({
  lane: {flex: 1, height: 40, justifyContent: 'center'},
  track: {height: 4, borderRadius: 2, backgroundColor: '#ffffff4d'},
  done: {height: 4, borderRadius: 2},
  thumb: {position: 'absolute', width: THUMB, height: 40, borderRadius: THUMB / 2, backgroundColor: 'white'},
})
