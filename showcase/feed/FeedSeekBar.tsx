import {Text} from '@app/kits/showcase/Text'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {SeekBar} from '@app/ui/SeekBar'
import {StyleSheet, View} from 'react-native'
import {formatPlaybackTime} from '../common/formatPlaybackTime'
import type {VideoPlayerController} from '../common/useVideoPlayer'

/** Thin seek bar along the bottom edge. It grows and shows the time during a drag. */
export function FeedSeekBar({controller: {player, seekBar}}: {controller: VideoPlayerController}) {
  const {sliding, busy, position, duration} = player
  const playedWidth = `${seekBar.fraction * 100}%` as const
  const dot = scaleElementSize(sliding ? 10 : 5)
  const height = scaleElementSize(sliding ? 2.5 : 1)
  const color = sliding ? '#F18D00' : '#FFFFFF'
  return (
    <View>
      {sliding && (
        <Text size={scaleElementSize(20)} color="#FFFFFF" style={styles.time}>
          {`${formatPlaybackTime(position)}/${formatPlaybackTime(duration)}`}
        </Text>
      )}
      <SeekBar {...seekBar} disabled={busy} style={[styles.lane, {height: scaleElementSize(24)}]}>
        <View style={[styles.track, {height, borderRadius: height}]}>
          <View style={{width: playedWidth, height, borderRadius: height, backgroundColor: color}} />
          <View
            style={[
              styles.dot,
              {
                start: playedWidth,
                top: (height - dot) / 2,
                width: dot,
                height: dot,
                borderRadius: dot,
                marginStart: -dot / 2,
                backgroundColor: '#FFFFFF',
              },
            ]}
          />
        </View>
      </SeekBar>
    </View>
  )
}

const styles = StyleSheet.create({
  time: {marginBottom: 12, fontWeight: 'bold', textAlign: 'center', fontVariant: ['tabular-nums']},
  lane: {justifyContent: 'center'},
  track: {backgroundColor: '#FFFFFF4D'},
  dot: {position: 'absolute'},
})
