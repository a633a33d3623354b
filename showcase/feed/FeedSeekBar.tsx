import {Text} from '@app/kits/showcase/Text'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {SeekBar} from '@app/ui/SeekBar'
import {StyleSheet, View} from 'react-native'
import {formatPlaybackTime} from '../common/formatPlaybackTime'
import type {VideoPlayerController} from '../common/useVideoPlayer'

/** Thin seek bar along the bottom edge. It grows and shows the time during a drag. */
export function FeedSeekBar({controller: {player, send}}: {controller: VideoPlayerController}) {
  const {sliding, busy, position, duration} = player
  const part = duration > 0 ? Math.min(1, position / duration) : 0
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
      <SeekBar
        fraction={part}
        disabled={busy}
        onSlide={part => send({type: 'slide', part})}
        onRelease={part => send({type: 'release', part})}
        style={[styles.lane, {height: scaleElementSize(24)}]}
      >
        <View style={[styles.track, {height, borderRadius: height}]}>
          <View style={{width: `${part * 100}%`, height, borderRadius: height, backgroundColor: color}} />
          <View
            style={[
              styles.dot,
              {
                start: `${part * 100}%`,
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
