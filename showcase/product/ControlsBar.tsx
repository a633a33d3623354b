import {Text} from '@app/kits/showcase/Text'
import {TouchableView} from '@app/kits/showcase/TouchableView'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {DirectedView} from '@app/ui/DirectedView'
import {Gradient} from '@app/ui/Gradient'
import type {GlyphProps} from '@app/ui/glyph'
import {SeekBar} from '@app/ui/SeekBar'
import type {ComponentType} from 'react'
import {StyleSheet, View} from 'react-native'
import {formatPlaybackTime} from '../common/formatPlaybackTime'
import {FullScreenIcon, MutedIcon, PauseIcon, PlayIcon, VolumeIcon} from '../common/icons'
import type {VideoPlayerController} from '../common/useVideoPlayer'

export interface ControlsBarProps {
  controller: VideoPlayerController
  onFullScreen(): void
}

const THUMB = 12
const TRACK_HEIGHT = 3

/** Player controls along the bottom edge of a product's video, laid out left to right in every language. */
export function ControlsBar({controller, onFullScreen}: ControlsBarProps) {
  const {player, send, toggle, seekBar} = controller
  const {playing, muted, busy, position, duration} = player
  const playedWidth = `${seekBar.fraction * 100}%` as const
  return (
    <DirectedView rtl={false} style={styles.bar}>
      <Gradient colors={['#00000000', '#000000E6']} style={StyleSheet.absoluteFill} />
      {playing ? (
        <Control label={getAriaLabel('pause')} elementId="m_orvelItem_pause_SmcNg" icon={PauseIcon} onPress={toggle} />
      ) : (
        <Control
          label={getAriaLabel('play')}
          elementId="m_orvelItem_playVideo_SJ7hW"
          icon={PlayIcon}
          onPress={toggle}
        />
      )}
      <Control
        label={getAriaLabel(muted ? 'sound on' : 'sound off')}
        elementId={muted ? 'm_orvelItem_volumeoff_GIZYF' : 'm_orvelItem_volumeon_1ivW4'}
        icon={muted ? MutedIcon : VolumeIcon}
        onPress={() => send({type: 'mute', muted: !muted})}
      />
      <Time seconds={position} />
      <SeekBar {...seekBar} disabled={busy} thumbWidth={THUMB} style={styles.lane}>
        <View style={styles.track}>
          <View style={[styles.done, {width: playedWidth}]} />
        </View>
        <View style={[styles.thumb, {start: playedWidth, marginStart: -seekBar.fraction * THUMB}]} />
      </SeekBar>
      <Time seconds={duration} />
      <Control
        label={getAriaLabel('full screen')}
        elementId="m_orvelItem_fullscreen_QDpWJ"
        icon={FullScreenIcon}
        onPress={onFullScreen}
      />
    </DirectedView>
  )
}

interface ControlProps {
  label: string
  elementId: string
  icon: ComponentType<GlyphProps>
  onPress(): void
}

const Control = ({label, elementId, icon: Icon, onPress}: ControlProps) => (
  <TouchableView aria-label={label} elementId={elementId} hitSlop={7} onPress={onPress}>
    <Icon size={30} color="#FFFFFF" />
  </TouchableView>
)

const Time = ({seconds}: {seconds: number}) => (
  <Text size={12} color="#FFFFFF" style={styles.time}>
    {formatPlaybackTime(seconds)}
  </Text>
)

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    paddingTop: 24,
    paddingBottom: 6,
  },
  time: {minWidth: 34, textAlign: 'center', fontVariant: ['tabular-nums']},
  lane: {flex: 1, height: 32, justifyContent: 'center'},
  track: {height: TRACK_HEIGHT, borderRadius: 2, backgroundColor: '#FFFFFF80'},
  done: {height: TRACK_HEIGHT, borderRadius: 2, backgroundColor: '#F18D00'},
  thumb: {
    position: 'absolute',
    // Centers the thumb on the track.
    top: (TRACK_HEIGHT - THUMB) / 2,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: '#FFFFFF',
  },
})
